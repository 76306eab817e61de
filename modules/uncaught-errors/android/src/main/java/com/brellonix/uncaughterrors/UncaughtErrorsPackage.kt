package com.brellonix.uncaughterrors

import android.content.Context
import android.content.pm.PackageManager
import android.os.Handler
import android.os.Looper
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactNativeHostHandler

/** expo-updates handles errors until 10 s after the first render. We take over earlier, so that none is ignored. */
private const val START_MS = 9_000L

/**
 * Ends the app after an uncaught error. expo-updates would leave an empty screen, even if it is disabled. If it is
 * enabled, it still handles errors at the start, since it can then replace a broken update.
 */
class UncaughtErrorsPackage : Package {
  @Volatile
  private var isStarting = false

  override fun createReactNativeHostHandlers(context: Context): List<ReactNativeHostHandler> {
    val app = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    isStarting = app.metaData?.getBoolean("expo.modules.updates.ENABLED") == true
    ReactMarker.addListener { name, _, _ ->
      if (name == ReactMarkerConstants.CONTENT_APPEARED) {
        Handler(Looper.getMainLooper()).postDelayed({ isStarting = false }, START_MS)
      }
    }
    return listOf(object : ReactNativeHostHandler {
      override fun onReactInstanceException(useDeveloperSupport: Boolean, exception: Exception) {
        if (!isStarting) throw exception
      }
    })
  }
}
