package com.brellonix.app.wxapi

import android.app.Activity
import android.content.Intent
import android.os.Bundle
import com.brellonix.wechat.WechatModule

/** Takes WeChat's answer to the app, and leaves at once. */
class WXEntryActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    take(intent)
  }

  override fun onNewIntent(intent: Intent?) {
    super.onNewIntent(intent)
    take(intent)
  }

  private fun take(intent: Intent?) {
    WechatModule.take(intent)
    finish()
  }
}
