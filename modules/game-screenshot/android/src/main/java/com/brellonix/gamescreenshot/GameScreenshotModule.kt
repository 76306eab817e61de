package com.brellonix.gamescreenshot

import android.graphics.Bitmap
import android.graphics.Rect
import android.net.Uri
import android.os.Build
import android.os.Handler
import android.os.HandlerThread
import android.view.PixelCopy
import android.view.View
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

private fun unavailable(cause: Throwable? = null) =
  CodedException("CaptureViewUnavailable", "CaptureViewUnavailable", cause)

/**
 * Takes a screenshot of a view by copying its pixels from the screen. Rendering the view itself would leave
 * WebGL content black.
 */
class GameScreenshotModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("GameScreenshot")

    AsyncFunction("captureView") { tag: Int, promise: Promise ->
      val window = appContext.currentActivity?.window
      val view = appContext.findView<View>(tag)
      if (Build.VERSION.SDK_INT < Build.VERSION_CODES.O || window == null || view == null ||
        view.width == 0 || view.height == 0
      ) {
        promise.reject(unavailable())
        return@AsyncFunction
      }
      val (left, top) = IntArray(2).also(view::getLocationInWindow)
      val area = Rect(left, top, left + view.width, top + view.height)
      val bitmap = Bitmap.createBitmap(view.width, view.height, Bitmap.Config.ARGB_8888)
      val worker = HandlerThread("game-screenshot").apply { start() }
      try {
        PixelCopy.request(window, area, bitmap, { result ->
          try {
            if (result != PixelCopy.SUCCESS) throw unavailable()
            promise.resolve(write(bitmap))
          } catch (failure: Throwable) {
            promise.reject(unavailable(failure))
          } finally {
            bitmap.recycle()
            worker.quitSafely()
          }
        }, Handler(worker.looper))
      } catch (failure: IllegalArgumentException) {
        // the window has lost its surface, as the app has just moved to the background
        bitmap.recycle()
        worker.quitSafely()
        promise.reject(unavailable(failure))
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun write(bitmap: Bitmap): String {
    val folder = appContext.reactContext?.cacheDir ?: throw unavailable()
    val file = File.createTempFile("game-", ".png", folder)
    // compress returns false if the disk is full
    val written = file.outputStream().use { bitmap.compress(Bitmap.CompressFormat.PNG, 100, it) }
    if (!written) {
      file.delete()
      throw unavailable()
    }
    return Uri.fromFile(file).toString()
  }
}
