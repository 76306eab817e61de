package com.brellonix.opaquephoto

import android.graphics.Bitmap
import android.graphics.Canvas
import android.graphics.Color
import android.graphics.PorterDuff
import android.net.Uri
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.sharedobjects.SharedRef
import java.io.File

/** Saves photos as JPEG with white in place of transparency, which Android would turn black. */
class OpaquePhotoModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("OpaquePhoto")

    AsyncFunction("save") { photo: SharedRef<Bitmap>, quality: Int ->
      val drawn = photo.ref
      val opaque = if (drawn.hasAlpha()) onWhite(drawn) else drawn
      val file = File.createTempFile("photo-", ".jpg", appContext.cacheDirectory)
      // compress returns false if the disk is full
      val written = file.outputStream().use { opaque.compress(Bitmap.CompressFormat.JPEG, quality, it) }
      if (opaque !== drawn) opaque.recycle()
      if (!written) {
        file.delete()
        throw CodedException("The photo could not be written")
      }
      mapOf("uri" to Uri.fromFile(file).toString(), "width" to drawn.width, "height" to drawn.height)
    }
  }

  /** Draws on a copy, as the bitmap itself may be immutable. */
  private fun onWhite(photo: Bitmap): Bitmap {
    val copy = photo.copy(Bitmap.Config.ARGB_8888, true)
    Canvas(copy).drawColor(Color.WHITE, PorterDuff.Mode.DST_OVER)
    return copy
  }
}
