package com.brellonix.wechat

import android.content.Intent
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
import expo.modules.kotlin.types.OptimizedRecord
import java.lang.ref.WeakReference

private const val TAG = "Wechat"

@OptimizedRecord
class Request : Record {
  @Field val id = ""
  @Field val appid = ""
  @Field val scope = ""
  @Field val state = ""
  @Field val title = ""
  @Field val description = ""
  @Field val webpageUrl = ""
  @Field val scene = 0
}

/**
 * WeChat on Android, with the same name, functions and events as the iOS module of expo-native-wechat. Responses
 * are passed on within this process, so that no other app can send or read them.
 */
class WechatModule : Module(), IWXAPIEventHandler {
  private var api: IWXAPI? = null
  private var appId = ""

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
      appId = request.appid
      api = WXAPIFactory.createWXAPI(context, appId, true)
      api?.registerApp(appId)
      // registration fails without WeChat, which may still be installed later
      answer(request, true)
    }

    Function("isWechatInstalled") { request: Request ->
      // registers again, as WeChat may only just have been installed
      answer(request, api?.let { it.isWXAppInstalled && it.registerApp(appId) } ?: false)
    }

    Function("sendAuthRequest") { request: Request ->
      val sent = SendAuth.Req().apply {
        scope = request.scope
        state = request.state
      }
      answer(request, api?.sendReq(sent) ?: false)
    }

    Function("shareWebpage") { request: Request ->
      val page = WXMediaMessage(WXWebpageObject().apply { webpageUrl = request.webpageUrl })
      page.title = request.title
      page.description = request.description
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

  /** Requests from WeChat to the app, of which there are none. */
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

    /** Handles an intent of any sender; the SDK checks that it comes from WeChat. */
    fun handle(intent: Intent?) {
      val module = current.get() ?: return
      try {
        module.api?.handleIntent(intent, module)
      } catch (problem: RuntimeException) {
        Log.w(TAG, "A response could not be read", problem)
      }
    }
  }
}
