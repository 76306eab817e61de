package com.brellonix.systemposition

import android.annotation.SuppressLint
import android.content.Context
import android.location.Location
import android.location.LocationManager
import android.os.CancellationSignal
import androidx.core.content.ContextCompat
import androidx.core.location.LocationManagerCompat
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Gets the position from Android itself, as most phones in China lack Google's services. */
class SystemPositionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SystemPosition")

    AsyncFunction("locate") { promise: Promise ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      locate(context, promise)
    }.runOnQueue(Queues.MAIN)
  }

  /** Resolves with the first position of any provider, or null if none has one within 30 seconds. */
  @SuppressLint("MissingPermission")
  private fun locate(context: Context, promise: Promise) {
    val manager = context.getSystemService(Context.LOCATION_SERVICE) as LocationManager
    val providers = manager.getProviders(true) - LocationManager.PASSIVE_PROVIDER
    if (providers.isEmpty()) return promise.resolve(null)

    val cancellation = CancellationSignal()
    var pending = providers.size
    for (provider in providers) {
      LocationManagerCompat.getCurrentLocation(manager, provider, cancellation, ContextCompat.getMainExecutor(context)) { fix ->
        pending -= 1
        if (!cancellation.isCanceled && (fix != null || pending == 0)) {
          cancellation.cancel()
          promise.resolve(fix?.let(::read))
        }
      }
    }
  }

  private fun read(fix: Location) = mapOf(
    "latitude" to fix.latitude,
    "longitude" to fix.longitude,
    "accuracy" to if (fix.hasAccuracy()) fix.accuracy.toDouble() else null,
    "altitude" to if (fix.hasAltitude()) fix.altitude else null,
    "heading" to if (fix.hasBearing()) fix.bearing.toDouble() else null,
    "speed" to if (fix.hasSpeed()) fix.speed.toDouble() else null,
    "timestamp" to fix.time.toDouble()
  )
}
