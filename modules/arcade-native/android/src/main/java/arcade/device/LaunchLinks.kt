package arcade.device

import android.app.Activity
import android.content.Intent
import android.os.Bundle
import androidx.activity.ComponentActivity
import expo.modules.core.interfaces.ReactActivityLifecycleListener

internal fun Activity.forgetLink() {
  intent?.data = null
}

/**
 * Android opens an activity with its first link again when it rebuilds it, or starts it from the recent apps.
 * MainActivity calls this: it keeps its saved state from everybody else.
 */
fun forgetUsedLink(activity: Activity, savedInstanceState: Bundle?) {
  val flags = activity.intent?.flags ?: 0
  val isFromRecentApps = flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
  if (savedInstanceState != null || isFromRecentApps) activity.forgetLink()
}

/** A link that comes before the script can hear of it becomes the activity's own, which the script asks for. */
internal class LateLinks : ReactActivityLifecycleListener {
  private var activity: Activity? = null

  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    this.activity = activity
    // Until Expo has chosen which update to load, it tells its own listeners of no link.
    (activity as? ComponentActivity)?.addOnNewIntentListener { activity.intent = it }
  }

  override fun onNewIntent(intent: Intent?): Boolean {
    intent?.let { activity?.intent = it }
    return false
  }

  override fun onDestroy(activity: Activity) {
    if (this.activity === activity) this.activity = null
  }
}
