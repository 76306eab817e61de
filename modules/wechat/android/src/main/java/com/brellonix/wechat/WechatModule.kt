package com.brellonix.wechat

import android.content.Intent
import android.graphics.Bitmap
import android.graphics.BitmapFactory
import android.util.Log
import com.tencent.mm.opensdk.modelbase.BaseReq
import com.tencent.mm.opensdk.modelbase.BaseResp
import com.tencent.mm.opensdk.modelmsg.SendAuth
import com.tencent.mm.opensdk.modelmsg.SendMessageToWX
import com.tencent.mm.opensdk.modelmsg.WXMediaMessage
import com.tencent.mm.opensdk.modelmsg.WXWebpageObject
import com.tencent.mm.opensdk.openapi.IWXAPI
import com.tencent.mm.opensdk.openapi.IWXAPIEventHandler
import com.tencent.mm.opensdk.openapi.WXAPIFactory
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import expo.modules.kotlin.records.Field
import expo.modules.kotlin.records.Record
import java.io.ByteArrayOutputStream
import java.lang.ref.WeakReference
import java.net.HttpURLConnection
import java.net.URL

private const val TAG = "Wechat"
private const val TIMEOUT_MS = 5_000

/** WeChat refuses more than 32 KB. */
private const val COVER_BYTES = 32 * 1024
private const val COVER_SIZE = 120

class Request : Record {
  @Field val id = ""
  @Field val appid = ""
  @Field val scope = ""
  @Field val state = ""
  @Field val title = ""
  @Field val description = ""
  @Field val webpageUrl = ""
  @Field val coverUrl = ""
  @Field val scene = 0
}

/**
 * WeChat on Android. It has the name, the functions and the events that the package for iOS has, so that the
 * app talks to both alike. Answers of WeChat stay in this process: no other app can send or read them.
 */
class WechatModule : Module(), IWXAPIEventHandler {
  private var api: IWXAPI? = null

  override fun definition() = ModuleDefinition {
    Name("ExpoNativeWechat")
    Events("ResponseData", "ResponseFromNotification")

    OnCreate { current = WeakReference(this@WechatModule) }

    Function("getConstants") {
      mapOf(
        "WXSceneSession" to SendMessageToWX.Req.WXSceneSession,
        "WXSceneTimeline" to SendMessageToWX.Req.WXSceneTimeline,
        "WXSceneFavorite" to SendMessageToWX.Req.WXSceneFavorite
      )
    }

    Function("registerApp") { request: Request ->
      val context = appContext.reactContext?.applicationContext ?: throw Exceptions.ReactContextLost()
      val created = WXAPIFactory.createWXAPI(context, request.appid, true)
      api = created
      answer(request, created.registerApp(request.appid))
    }

    Function("isWechatInstalled") { request: Request ->
      answer(request, api?.isWXAppInstalled ?: false)
    }

    Function("sendAuthRequest") { request: Request ->
      val sent = SendAuth.Req().apply {
        scope = request.scope
        state = request.state
      }
      answer(request, api?.sendReq(sent) ?: false)
    }

    AsyncFunction("shareWebpage") { request: Request ->
      val page = WXMediaMessage(WXWebpageObject().apply { webpageUrl = request.webpageUrl })
      page.title = request.title
      page.description = request.description
      page.thumbData = cover(request.coverUrl)
      val sent = SendMessageToWX.Req().apply {
        transaction = request.id
        message = page
        scene = request.scene
      }
      answer(request, api?.sendReq(sent) ?: false)
    }
  }

  private fun answer(request: Request, success: Boolean) =
    sendEvent("ResponseData", mapOf("id" to request.id, "success" to success))

  /** Small enough for WeChat; without a picture the page goes without one. */
  private fun cover(address: String): ByteArray? {
    if (address.isEmpty()) return null
    return try {
      val connection = URL(address).openConnection() as HttpURLConnection
      connection.connectTimeout = TIMEOUT_MS
      connection.readTimeout = TIMEOUT_MS
      val whole = connection.inputStream.use(BitmapFactory::decodeStream) ?: return null
      val small = Bitmap.createScaledBitmap(whole, COVER_SIZE, COVER_SIZE, true)
      val bytes = ByteArrayOutputStream()
      small.compress(Bitmap.CompressFormat.JPEG, 80, bytes)
      bytes.toByteArray().takeIf { it.size <= COVER_BYTES }
    } catch (problem: Exception) {
      Log.w(TAG, "The picture of a shared page did not come", problem)
      null
    }
  }

  /** WeChat asks for something itself: there is nothing that it could ask. */
  override fun onReq(request: BaseReq) = Unit

  override fun onResp(response: BaseResp) {
    val authorisation = response as? SendAuth.Resp
    sendEvent(
      "ResponseFromNotification",
      mapOf(
        "type" to if (authorisation != null) "SendAuthResp" else "SendMessageToWXResp",
        "errorCode" to response.errCode,
        "errorStr" to response.errStr,
        "data" to authorisation?.let { mapOf("code" to it.code, "state" to it.state) }
      )
    )
  }

  companion object {
    private var current = WeakReference<WechatModule>(null)

    /** Whoever opened the activity: WeChat's own library looks whether it was WeChat. */
    fun take(intent: Intent?) {
      val module = current.get() ?: return
      try {
        module.api?.handleIntent(intent, module)
      } catch (problem: RuntimeException) {
        Log.w(TAG, "An answer could not be read", problem)
      }
    }
  }
}
