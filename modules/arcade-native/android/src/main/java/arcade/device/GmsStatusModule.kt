package arcade.device

import com.google.android.gms.common.ConnectionResult
import com.google.android.gms.common.GoogleApiAvailability
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val REPAIR_REQUEST = 41

/** Whether Google Play services can be used, and the platform's own dialog to put them right. */
class GmsStatusModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("GmsStatus")

    Function("probe") {
      try {
        val context = checkNotNull(appContext.reactContext)
        val services = GoogleApiAvailability.getInstance()
        val code = services.isGooglePlayServicesAvailable(context)
        mapOf(
          "source" to "gms",
          "code" to code,
          "successCode" to ConnectionResult.SUCCESS,
          "resolvable" to services.isUserResolvableError(code),
          "hasResolver" to (services.getErrorResolutionPendingIntent(context, code, REPAIR_REQUEST) != null)
        )
      } catch (_: Throwable) {
        mapOf("source" to "error")
      }
    }

    AsyncFunction("promptResolve") {
      val activity = checkNotNull(appContext.currentActivity) { "No activity" }
      val services = GoogleApiAvailability.getInstance()
      val code = services.isGooglePlayServicesAvailable(activity)
      services.isUserResolvableError(code) && services.showErrorDialogFragment(activity, code, REPAIR_REQUEST)
    }.runOnQueue(Queues.MAIN)
  }
}
