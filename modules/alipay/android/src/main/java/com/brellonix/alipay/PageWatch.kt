package com.brellonix.alipay

import android.app.Activity
import android.app.Application.ActivityLifecycleCallbacks
import android.os.Bundle
import com.alipay.sdk.app.APayEntranceActivity
import com.alipay.sdk.app.H5PayActivity

/**
 * Ends a payment when Android closes the SDK's page, as it does when the user returns to the app by its icon. The SDK
 * only notices pages that close themselves, and would wait for the others forever.
 */
internal class PageWatch : ActivityLifecycleCallbacks {
  private val pages = mutableSetOf<Activity>()

  override fun onActivityCreated(activity: Activity, state: Bundle?) {
    if (activity is H5PayActivity || activity is APayEntranceActivity) pages += activity
  }

  override fun onActivityDestroyed(activity: Activity) {
    // pages that are not finishing were only destroyed to free memory, and will be restored
    if (pages.remove(activity) && activity.isFinishing) activity.finish()
  }

  override fun onActivityStarted(activity: Activity) = Unit

  override fun onActivityResumed(activity: Activity) = Unit

  override fun onActivityPaused(activity: Activity) = Unit

  override fun onActivityStopped(activity: Activity) = Unit

  override fun onActivitySaveInstanceState(activity: Activity, state: Bundle) = Unit
}
