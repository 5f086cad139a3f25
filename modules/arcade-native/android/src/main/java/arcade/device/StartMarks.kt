package arcade.device

import android.os.SystemClock
import com.facebook.react.bridge.ReactMarker
import com.facebook.react.bridge.ReactMarkerConstants

/**
 * Moments of this process's start, on the clock that never jumps. One offset turns them into epoch
 * milliseconds, so that the spans between them hold when the wall clock is set.
 */
internal object StartMarks {
  @Volatile var appCreateStart: Long? = null
  @Volatile var appCreateEnd: Long? = null
  @Volatile var hostLoadStart: Long? = null
  @Volatile var bundleRunStart: Long? = null
  @Volatile var listenerError: String? = null

  private val epochOffset by lazy { System.currentTimeMillis() - now() }

  fun now(): Long = SystemClock.elapsedRealtime()

  fun epoch(mark: Long?): Long? = mark?.plus(epochOffset)

  /** Keeps the marks of the first run: a later restart of the script is no part of the start. */
  fun listen() {
    try {
      ReactMarker.addListener { name, _, _ ->
        when (name) {
          ReactMarkerConstants.REACT_BRIDGELESS_LOADING_START -> hostLoadStart = hostLoadStart ?: now()
          ReactMarkerConstants.RUN_JS_BUNDLE_START -> bundleRunStart = bundleRunStart ?: now()
          else -> Unit
        }
      }
    } catch (error: Throwable) {
      listenerError = error.javaClass.simpleName
    }
  }
}
