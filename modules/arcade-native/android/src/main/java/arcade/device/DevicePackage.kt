package arcade.device

import android.app.Application
import android.content.Context
import com.google.android.gms.games.PlayGamesSdk
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import expo.modules.core.interfaces.ReactActivityLifecycleListener

/** Expo's autolinking finds it by the name of its file and by its import of Package. */
class DevicePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context): List<ApplicationLifecycleListener> =
    listOf(object : ApplicationLifecycleListener {
      override fun onCreate(application: Application) {
        StartMarks.appCreateEnd = StartMarks.now()
        StartMarks.listen()
        sendNoCookies(application)
        if (hasPlayGamesProject(application)) runCatching { PlayGamesSdk.initialize(application) }
      }
    })

  override fun createReactActivityLifecycleListeners(context: Context): List<ReactActivityLifecycleListener> =
    listOf(LateLinks())
}
