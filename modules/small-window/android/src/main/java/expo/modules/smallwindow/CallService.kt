package expo.modules.smallwindow

import android.Manifest
import android.app.Notification
import android.app.PendingIntent
import android.app.Service
import android.content.Intent
import android.content.pm.PackageManager
import android.content.pm.ServiceInfo
import android.os.IBinder
import androidx.core.app.NotificationChannelCompat
import androidx.core.app.NotificationCompat
import androidx.core.app.NotificationManagerCompat
import androidx.core.app.ServiceCompat
import androidx.core.content.ContextCompat

/**
 * Foreground service for calls. Without it, Android blocks microphone and camera while the app is in the background.
 */
class CallService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val notice = createNotice(intent?.getStringExtra(TITLE).orEmpty())
    // Not allowed if the app has just gone to the background. Permissions granted before remain.
    runCatching { ServiceCompat.startForeground(this, 1, notice, findTypes()) }
    return START_NOT_STICKY
  }

  /** Types without a granted permission would cause an error. Media playback needs none. */
  private fun findTypes(): Int {
    var types = ServiceInfo.FOREGROUND_SERVICE_TYPE_MEDIA_PLAYBACK
    if (isAllowed(Manifest.permission.RECORD_AUDIO)) types = types or ServiceInfo.FOREGROUND_SERVICE_TYPE_MICROPHONE
    if (isAllowed(Manifest.permission.CAMERA)) types = types or ServiceInfo.FOREGROUND_SERVICE_TYPE_CAMERA
    return types
  }

  private fun isAllowed(permission: String): Boolean =
    ContextCompat.checkSelfPermission(this, permission) == PackageManager.PERMISSION_GRANTED

  private fun createNotice(title: String): Notification {
    val channel = NotificationChannelCompat.Builder(CHANNEL, NotificationManagerCompat.IMPORTANCE_LOW)
    NotificationManagerCompat.from(this).createNotificationChannel(channel.setName(title).build())
    val notice = NotificationCompat.Builder(this, CHANNEL)
      .setSmallIcon(android.R.drawable.stat_sys_phone_call)
      .setContentTitle(title)
      .setOngoing(true)
    packageManager.getLaunchIntentForPackage(packageName)?.let { app ->
      notice.setContentIntent(PendingIntent.getActivity(this, 0, app, PendingIntent.FLAG_IMMUTABLE))
    }
    return notice.build()
  }

  companion object {
    const val TITLE = "title"
    private const val CHANNEL = "calls"
  }
}
