package com.brellonix.sentonce

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import okhttp3.Interceptor
import okhttp3.MediaType
import okhttp3.RequestBody
import okio.BufferedSink
import java.util.concurrent.TimeUnit

/**
 * Prevents automatic retries of requests with a body. OkHttp repeats a request when its connection breaks, although the
 * server may already have processed it, which could transfer money twice. Requests without a body may be repeated.
 */
class SentOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context) =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application) {
        OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
          // without a cache, which would keep balances unencrypted and could show them to the next user
          OkHttpClientProvider.createClientBuilder()
            // by default, a request whose connection falls silent never ends
            .readTimeout(60, TimeUnit.SECONDS)
            .addInterceptor(sendOnce)
            .build()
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
