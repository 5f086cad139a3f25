package arcade.device

import android.content.ContentProvider
import android.content.ContentValues
import android.database.Cursor
import android.net.Uri

/** Provides nothing: it is the first code of the app that the platform runs, and notes when. */
class StartProvider : ContentProvider() {
  override fun onCreate(): Boolean {
    StartMarks.appCreateStart = StartMarks.now()
    return true
  }

  override fun query(
    uri: Uri,
    columns: Array<String>?,
    where: String?,
    values: Array<String>?,
    order: String?
  ): Cursor? = null

  override fun getType(uri: Uri): String? = null

  override fun insert(uri: Uri, values: ContentValues?): Uri? = null

  override fun delete(uri: Uri, where: String?, values: Array<String>?): Int = 0

  override fun update(uri: Uri, to: ContentValues?, where: String?, values: Array<String>?): Int = 0
}
