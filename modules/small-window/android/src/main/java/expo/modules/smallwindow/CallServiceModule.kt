package expo.modules.smallwindow

import android.content.Context
import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps microphone and camera for calls while the app is left. */
class CallServiceModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("CallService")

    // Only an app that is seen may start it. Once more, and it has what was allowed since.
    Function("start") { title: String ->
      val service = Intent(context, CallService::class.java).putExtra(CallService.TITLE, title)
      runCatching { context.startService(service) }.isSuccess
    }

    Function("stop") {
      context.stopService(Intent(context, CallService::class.java))
    }
  }
}
