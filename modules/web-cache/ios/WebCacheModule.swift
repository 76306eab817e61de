import ExpoModulesCore
import WebKit

/// Clears the HTTP cache of web views. Data stored by the pages themselves, such as saved games, is kept.
public class WebCacheModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebCache")

    OnCreate {
      // the app's own requests get no cache, which would keep balances unencrypted and could show them to the next user
      URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0, directory: nil)
    }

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
