package expo.modules.smallwindow

import android.app.PictureInPictureParams
import android.content.pm.PackageManager
import android.os.Build
import android.util.Rational
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Picture-in-picture for calls. On Android it shrinks the whole app. */
class SmallWindowModule : Module() {
  private var isCallActive = false

  override fun definition() = ModuleDefinition {
    Name("SmallWindow")

    Function("isSupported") {
      isSupported()
    }

    Function("setCallActive") { isActive: Boolean ->
      isCallActive = isActive
    }

    AsyncFunction("enter") { width: Int, height: Int ->
      enter(width, height)
    }.runOnQueue(Queues.MAIN)

    // The event reaches JavaScript too late: Android would already refuse.
    OnUserLeavesActivity {
      if (isCallActive) enter(9, 16)
    }
  }

  private fun isSupported(): Boolean {
    val features = appContext.reactContext?.packageManager ?: return false
    return Build.VERSION.SDK_INT >= Build.VERSION_CODES.O &&
      features.hasSystemFeature(PackageManager.FEATURE_PICTURE_IN_PICTURE)
  }

  private fun enter(width: Int, height: Int): Boolean {
    val activity = appContext.currentActivity
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O || activity == null || !isSupported()) return false
    val shape = PictureInPictureParams.Builder().setAspectRatio(Rational(width, height)).build()
    // Throws if the user has disabled picture-in-picture for this app.
    return runCatching { activity.enterPictureInPictureMode(shape) }.getOrDefault(false)
  }
}
