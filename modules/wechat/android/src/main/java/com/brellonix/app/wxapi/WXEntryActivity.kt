package com.brellonix.app.wxapi

import android.app.Activity
import android.content.Intent
import android.os.Bundle
import com.brellonix.wechat.WechatModule

/** Receives WeChat's responses, passes them to the module and closes. */
class WXEntryActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    handle(intent)
  }

  override fun onNewIntent(intent: Intent?) {
    super.onNewIntent(intent)
    handle(intent)
  }

  private fun handle(intent: Intent?) {
    WechatModule.handle(intent)
    finish()
  }
}
