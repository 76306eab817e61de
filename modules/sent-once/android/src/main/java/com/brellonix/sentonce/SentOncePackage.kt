package com.brellonix.sentonce

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import okhttp3.Cache
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.RequestBody
import okio.BufferedSink
import java.io.File

private const val CACHE_BYTES = 10L * 1024 * 1024

/**
 * Prevents automatic retries of requests with a body. OkHttp repeats a request when its connection breaks, although the
 * server may already have processed it, which could transfer money twice. Requests without a body may be repeated.
 */
class SentOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context) =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application) {
        // React Native creates several clients, but only one cache may use the folder
        val cache = Cache(File(application.cacheDir, "http-cache"), CACHE_BYTES)
        OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
          OkHttpClientProvider.createClientBuilder().cache(cache).addInterceptor(sendOnce).build()
        })
      }
    })
}

private val sendOnce = Interceptor { chain ->
  val request = chain.request()
  val once = request.body?.let { request.newBuilder().method(request.method, SentOnce(it)).build() }
  chain.proceed(once ?: request)
}

private class SentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType(): MediaType? = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}
