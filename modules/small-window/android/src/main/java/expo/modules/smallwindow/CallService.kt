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

/** Android takes microphone and camera from an app that was left, unless such a service shows that a call goes on. */
class CallService : Service() {
  override fun onBind(intent: Intent?): IBinder? = null

  override fun onStartCommand(intent: Intent?, flags: Int, startId: Int): Int {
    val notice = createNotice(intent?.getStringExtra(TITLE).orEmpty())
    // Refused to an app that was left at this very moment. What it was allowed before stays.
    runCatching { ServiceCompat.startForeground(this, 1, notice, findTypes()) }
    return START_NOT_STICKY
  }

  /** To name a device that the person hasn't allowed yet would be an error. Sound alone needs no permission. */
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
