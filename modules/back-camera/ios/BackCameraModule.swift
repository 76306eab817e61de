import AVFoundation
import ExpoModulesCore

/// Properties of the back camera that expo-camera does not expose.
public class BackCameraModule: Module {
  public func definition() -> ModuleDefinition {
    Name("BackCamera")

    Function("hasTorch") {
      AVCaptureDevice.default(.builtInWideAngleCamera, for: .video, position: .back)?.hasTorch ?? false
    }
  }
}
