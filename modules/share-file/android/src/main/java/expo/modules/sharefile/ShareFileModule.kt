package expo.modules.sharefile

import android.content.ClipData
import android.content.Intent
import android.net.Uri
import androidx.core.content.FileProvider
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

/** Shares a file together with a text, which expo-sharing doesn't support. */
class ShareFileModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ShareFile")

    AsyncFunction("share") { uri: String, type: String, text: String, title: String? ->
      val activity = appContext.currentActivity ?: throw Exceptions.MissingActivity()
      val file = File(requireNotNull(Uri.parse(uri).path))
      // The file provider comes from expo-sharing.
      val address = FileProvider.getUriForFile(activity, "${activity.packageName}.SharingFileProvider", file)
      val sending = Intent(Intent.ACTION_SEND).apply {
        setTypeAndNormalize(type)
        putExtra(Intent.EXTRA_STREAM, address)
        putExtra(Intent.EXTRA_TEXT, text)
        // The share sheet only shows a preview if it has read access, too.
        clipData = ClipData.newRawUri(null, address)
        addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION)
      }
      activity.startActivity(Intent.createChooser(sending, title))
    }.runOnQueue(Queues.MAIN)
  }
}
