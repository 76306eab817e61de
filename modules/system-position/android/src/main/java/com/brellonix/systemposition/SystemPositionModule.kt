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

/** Asks the system itself where the phone is, since Google's services are missing from most phones in China. */
class SystemPositionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SystemPosition")

    AsyncFunction("locate") { promise: Promise ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      locate(context, promise)
    }.runOnQueue(Queues.MAIN)
  }

  /** The first fix of any provider; null when none has one within half a minute. */
  @SuppressLint("MissingPermission")
  private fun locate(context: Context, promise: Promise) {
    val manager = context.getSystemService(Context.LOCATION_SERVICE) as LocationManager
    val providers = manager.getProviders(true) - LocationManager.PASSIVE_PROVIDER
    if (providers.isEmpty()) return promise.resolve(null)

    val others = CancellationSignal()
    var waiting = providers.size
    for (provider in providers) {
      LocationManagerCompat.getCurrentLocation(manager, provider, others, ContextCompat.getMainExecutor(context)) { fix ->
        waiting -= 1
        if (!others.isCanceled && (fix != null || waiting == 0)) {
          others.cancel()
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
