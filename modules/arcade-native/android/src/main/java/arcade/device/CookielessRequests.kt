package arcade.device

import android.content.Context
import com.facebook.react.modules.network.CookieJarContainer
import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Cookie
import okhttp3.CookieJar
import okhttp3.HttpUrl

/** React Native would put the web views' cookies here, which game pages can fill until every server refuses them. */
private object NoCookies : CookieJarContainer {
  override fun setCookieJar(cookieJar: CookieJar) = Unit
  override fun removeCookieJar() = Unit
  override fun saveFromResponse(url: HttpUrl, cookies: List<Cookie>) = Unit
  override fun loadForRequest(url: HttpUrl): List<Cookie> = emptyList()
}

/** For pictures too, which the script can't ask for without cookies. One client: its cache must have one owner. */
internal fun sendNoCookies(context: Context) {
  val client by lazy { OkHttpClientProvider.createClientBuilder(context).cookieJar(NoCookies).build() }
  OkHttpClientProvider.setOkHttpClientFactory { client }
}
