package com.brellonix.backcamera

import android.content.Context
import android.hardware.camera2.CameraCharacteristics
import android.hardware.camera2.CameraManager
import android.os.Build
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Properties of the back camera that expo-camera does not expose. */
class BackCameraModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("BackCamera")

    Function("hasTorch") {
      backCamera()?.get(CameraCharacteristics.FLASH_INFO_AVAILABLE) == true
    }

    Function("maxZoom") {
      backCamera()?.let(::maxZoom)?.toDouble() ?: 1.0
    }
  }

  /** The first back camera, which expo-camera opens as well. */
  private fun backCamera(): CameraCharacteristics? {
    val cameras = appContext.reactContext?.getSystemService(Context.CAMERA_SERVICE) as? CameraManager
    return try {
      cameras?.cameraIdList?.asSequence()?.map(cameras::getCameraCharacteristics)?.find {
        it.get(CameraCharacteristics.LENS_FACING) == CameraCharacteristics.LENS_FACING_BACK
      }
    } catch (_: Exception) {
      // access denied, or an external camera was just unplugged
      null
    }
  }

  private fun maxZoom(camera: CameraCharacteristics): Float? {
    val range = if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) {
      camera.get(CameraCharacteristics.CONTROL_ZOOM_RATIO_RANGE)
    } else {
      null
    }
    return range?.upper ?: camera.get(CameraCharacteristics.SCALER_AVAILABLE_MAX_DIGITAL_ZOOM)
  }
}
