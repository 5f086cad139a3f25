package arcade.device

import android.app.Activity
import android.content.Context
import android.content.pm.PackageManager
import com.google.android.gms.games.PlayGames
import com.google.android.gms.tasks.Task
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val APP_ID = "com.google.android.gms.games.APP_ID"

/** Whether the manifest names a Play Games project. Without one its library must stay unused. */
internal fun hasPlayGamesProject(context: Context): Boolean =
  runCatching {
    val info = context.packageManager.getApplicationInfo(context.packageName, PackageManager.GET_META_DATA)
    !info.metaData?.getString(APP_ID).isNullOrBlank()
  }.getOrDefault(false)

/** Play Games sign-in. A build without a project has the module, but none of its functions. */
class PlayGamesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PlayGames")
    if (appContext.reactContext?.let(::hasPlayGamesProject) != true) return@ModuleDefinition

    AsyncFunction("requestServerAuthCode") { clientId: String, forceRefreshToken: Boolean, promise: Promise ->
      promise.withActivity { activity ->
        val client = PlayGames.getGamesSignInClient(activity)
        client.isAuthenticated.then(promise) { state ->
          if (!state.isAuthenticated) {
            promise.resolve(null)
          } else {
            client.requestServerSideAccess(clientId, forceRefreshToken).then(promise, promise::resolve)
          }
        }
      }
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("getPlayerDisplayName") { promise: Promise ->
      promise.withActivity { activity ->
        PlayGames.getPlayersClient(activity).currentPlayer.then(promise) { promise.resolve(it.displayName) }
      }
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("signIn") { promise: Promise ->
      promise.withActivity { activity ->
        PlayGames.getGamesSignInClient(activity).signIn().then(promise) { promise.resolve(it.isAuthenticated) }
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun Promise.withActivity(ask: (Activity) -> Unit) {
    try {
      ask(checkNotNull(appContext.currentActivity) { "No activity" })
    } catch (error: Throwable) {
      fail(error)
    }
  }

  private fun <T> Task<T>.then(promise: Promise, use: (T) -> Unit) {
    addOnCompleteListener { task ->
      try {
        if (task.isSuccessful) use(task.result) else promise.fail(task.exception)
      } catch (error: Throwable) {
        promise.fail(error)
      }
    }
  }

  private fun Promise.fail(error: Throwable?) = reject("PLAY_GAMES", error?.message, error)
}
