package com.brellonix.alipay

import com.alipay.sdk.app.EnvUtils
import com.alipay.sdk.app.PayTask
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** Pays an order signed by the platform, in the Alipay app or on a web page of its SDK. */
class AlipayModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Alipay")

    Function("useSandbox") { isSandbox: Boolean ->
      EnvUtils.setEnv(if (isSandbox) EnvUtils.EnvEnum.SANDBOX else EnvUtils.EnvEnum.ONLINE)
    }

    AsyncFunction("pay") Coroutine { orderText: String ->
      val activity = appContext.throwingActivity
      val watch = PageWatch()
      activity.application.registerActivityLifecycleCallbacks(watch)
      try {
        // payV2 blocks its thread until the user returns
        withContext(Dispatchers.IO) { PayTask(activity).payV2(orderText, true)["resultStatus"] ?: "" }
      } finally {
        activity.application.unregisterActivityLifecycleCallbacks(watch)
      }
    }
  }
}
