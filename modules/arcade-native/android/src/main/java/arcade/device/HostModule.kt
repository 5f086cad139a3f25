package arcade.device

import android.content.ComponentCallbacks2
import android.content.res.Configuration
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val MEMORY_WARNING = "onMemoryWarning"

/** What the app needs of its host, and React Native doesn't offer on Android. */
class HostModule : Module() {
  private val application get() = appContext.reactContext?.applicationContext

  private val memory = object : ComponentCallbacks2 {
    override fun onTrimMemory(level: Int) {
      // Going out of sight is no shortage.
      if (level != ComponentCallbacks2.TRIM_MEMORY_UI_HIDDEN) sendEvent(MEMORY_WARNING)
    }

    override fun onConfigurationChanged(newConfig: Configuration) = Unit

    @Deprecated("The level above tells the same")
    override fun onLowMemory() = Unit
  }

  override fun definition() = ModuleDefinition {
    Name("ArcadeHost")

    Events(MEMORY_WARNING)
    OnStartObserving(MEMORY_WARNING) { application?.registerComponentCallbacks(memory) }
    OnStopObserving(MEMORY_WARNING) { application?.unregisterComponentCallbacks(memory) }
    OnDestroy { application?.unregisterComponentCallbacks(memory) }

    Function("forgetLaunchLink") { appContext.currentActivity?.forgetLink() }
  }
}
