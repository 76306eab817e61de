import AVFoundation
import ExpoModulesCore

/// What the camera's view does not tell of the camera that it opens.
public class BackCameraModule: Module {
  public func definition() -> ModuleDefinition {
    Name("BackCamera")

    Function("hasTorch") {
      AVCaptureDevice.default(.builtInWideAngleCamera, for: .video, position: .back)?.hasTorch ?? false
    }
  }
}
