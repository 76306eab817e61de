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

/**
 * When a connection breaks, Android's client sends the request again by itself, although the server may have acted on
 * the first one: there would be two transfers. What has a body leaves the phone once; reading may be repeated.
 */
class SentOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context) =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application) {
        OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
          OkHttpClientProvider.createClientBuilder(application).addInterceptor(sendOnce).build()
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
