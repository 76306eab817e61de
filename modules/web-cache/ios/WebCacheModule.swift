import ExpoModulesCore
import WebKit

/// Forgets the files of web pages. What the pages have stored themselves, such as a saved game, stays.
public class WebCacheModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebCache")

    AsyncFunction("clear") { (promise: Promise) in
      DispatchQueue.main.async {
        let files: Set<String> = [
          WKWebsiteDataTypeDiskCache,
          WKWebsiteDataTypeMemoryCache,
          WKWebsiteDataTypeFetchCache,
        ]
        WKWebsiteDataStore.default().removeData(ofTypes: files, modifiedSince: .distantPast) {
          promise.resolve()
        }
      }
    }
  }
}
