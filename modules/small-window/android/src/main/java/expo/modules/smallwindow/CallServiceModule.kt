package expo.modules.smallwindow

import android.content.Context
import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps microphone and camera available for calls while the app is in the background. */
class CallServiceModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("CallService")

    // Can only be started in the foreground. Calling it again adds permissions granted since.
    Function("start") { title: String ->
      val service = Intent(context, CallService::class.java).putExtra(CallService.TITLE, title)
      runCatching { context.startService(service) }.isSuccess
    }

    Function("stop") {
      context.stopService(Intent(context, CallService::class.java))
    }
  }
}
