package arcade.device

import android.app.Activity
import android.app.Application
import android.content.Intent
import android.os.Bundle
import expo.modules.core.interfaces.ReactActivityLifecycleListener

internal fun Activity.forgetLink() {
  intent?.data = null
}

/** A link that comes before the script can hear of it becomes the activity's own, which the script asks for. */
internal class LateLinks : ReactActivityLifecycleListener {
  private var activity: Activity? = null

  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    this.activity = activity
  }

  override fun onNewIntent(intent: Intent?): Boolean {
    intent?.let { activity?.intent = it }
    return false
  }

  override fun onDestroy(activity: Activity) {
    if (this.activity === activity) this.activity = null
  }
}

/** Android opens an activity with its first link again when it rebuilds it, or starts it from the recent apps. */
internal object UsedLinks : Application.ActivityLifecycleCallbacks {
  override fun onActivityPreCreated(activity: Activity, savedInstanceState: Bundle?) {
    if (savedInstanceState != null) activity.forgetLink()
  }

  override fun onActivityCreated(activity: Activity, savedInstanceState: Bundle?) {
    val flags = activity.intent?.flags ?: 0
    if (flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) activity.forgetLink()
  }

  override fun onActivityStarted(activity: Activity) = Unit

  override fun onActivityResumed(activity: Activity) = Unit

  override fun onActivityPaused(activity: Activity) = Unit

  override fun onActivityStopped(activity: Activity) = Unit

  override fun onActivitySaveInstanceState(activity: Activity, outState: Bundle) = Unit

  override fun onActivityDestroyed(activity: Activity) = Unit
}
