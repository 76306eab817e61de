package com.brellonix.secretscreen

import android.view.WindowManager.LayoutParams.FLAG_SECURE
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Hides the window from screenshots, recordings and the app switcher, and ignores touches while another window covers it. */
class SecretScreenModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SecretScreen")

    AsyncFunction("set") { isSecret: Boolean ->
      val window = appContext.currentActivity?.window ?: return@AsyncFunction
      if (isSecret) window.addFlags(FLAG_SECURE) else window.clearFlags(FLAG_SECURE)
      window.decorView.filterTouchesWhenObscured = isSecret
    }.runOnQueue(Queues.MAIN)
  }
}
