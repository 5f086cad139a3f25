package arcade.device

import android.app.ActivityManager
import android.app.ApplicationStartInfo
import android.content.Context
import android.os.Build
import android.os.Process
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The start of this process, in properties that are null where the platform doesn't tell. */
class ColdStartModule : Module() {
  private var marksError: String? = null
  private var startInfoError: String? = null

  private val zero: Pair<String, Long>? by lazy {
    try {
      val started = Process.getStartElapsedRealtime()
      val knowsRequest = Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU
      val requested = if (knowsRequest) Process.getStartRequestedElapsedRealtime() else 0
      if (requested in 1..started) "process_start_requested" to requested else "process_start" to started
    } catch (error: Throwable) {
      marksError = error.javaClass.simpleName
      null
    }
  }

  private val startInfo: ApplicationStartInfo? by lazy {
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.VANILLA_ICE_CREAM) return@lazy null
    try {
      val manager = appContext.reactContext?.getSystemService(Context.ACTIVITY_SERVICE) as? ActivityManager
      manager?.getHistoricalProcessStartReasons(1)?.firstOrNull { it.pid == Process.myPid() }
    } catch (error: Throwable) {
      startInfoError = error.javaClass.simpleName
      null
    }
  }

  override fun definition() = ModuleDefinition {
    Name("ColdStart")
    Property("nativeStartEpochMs") { StartMarks.epoch(zero?.second) }
    Property("zeroPoint") { zero?.first }
    Property("appOnCreateStartEpochMs") { StartMarks.epoch(StartMarks.appCreateStart) }
    Property("appOnCreateEndEpochMs") { StartMarks.epoch(StartMarks.appCreateEnd) }
    Property("hostLoadStartEpochMs") { StartMarks.epoch(StartMarks.hostLoadStart) }
    Property("bundleRunStartEpochMs") { StartMarks.epoch(StartMarks.bundleRunStart) }
    Property("startType") { startInfo?.let { START_TYPES[it.startType] } }
    Property("startReason") { startInfo?.let { START_REASONS[it.reason] } }
    Property("marksErr") { zero.let { marksError } }
    Property("listenerErr") { StartMarks.listenerError }
    Property("startInfoErr") { startInfo.let { startInfoError } }
  }

  private companion object {
    val START_TYPES = mapOf(
      ApplicationStartInfo.START_TYPE_COLD to "cold",
      ApplicationStartInfo.START_TYPE_WARM to "warm",
      ApplicationStartInfo.START_TYPE_HOT to "hot"
    )

    val START_REASONS = mapOf(
      ApplicationStartInfo.START_REASON_ALARM to "alarm",
      ApplicationStartInfo.START_REASON_BACKUP to "backup",
      ApplicationStartInfo.START_REASON_BOOT_COMPLETE to "boot_complete",
      ApplicationStartInfo.START_REASON_BROADCAST to "broadcast",
      ApplicationStartInfo.START_REASON_CONTENT_PROVIDER to "content_provider",
      ApplicationStartInfo.START_REASON_JOB to "job",
      ApplicationStartInfo.START_REASON_LAUNCHER to "launcher",
      ApplicationStartInfo.START_REASON_LAUNCHER_RECENTS to "launcher_recents",
      ApplicationStartInfo.START_REASON_OTHER to "other",
      ApplicationStartInfo.START_REASON_PUSH to "push",
      ApplicationStartInfo.START_REASON_SERVICE to "service",
      ApplicationStartInfo.START_REASON_START_ACTIVITY to "start_activity"
    )
  }
}
