const plugins = require("expo/config-plugins");

const { AndroidConfig, CodeGenerator, withAndroidManifest, withMainApplication } = plugins;

// Changes the Android project that Expo generates, where app.json has no option.
module.exports = (config) => withFontScaleChanges(withReadTimeout(config));

/**
 * Shortens the read timeout of React Native's HTTP client, OkHttp. After a network failure, OkHttp
 * would send each new request over the dead connection, and get no response. It checks the
 * connection only after a read timeout. This must happen before the app itself gives up after 30
 * seconds. Regular pings would be worse: on a slow network, they end working connections, because
 * the response to a ping waits behind other data.
 *
 * React Native also loads images with these clients, which have no cache. So add one.
 */
const withReadTimeout = (config) =>
  withMainApplication(config, (project) => {
    const file = project.modResults;
    file.contents = CodeGenerator.mergeContents({
      src: file.contents,
      newSrc: `    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .readTimeout(25, java.util.concurrent.TimeUnit.SECONDS)
        .build()
    }
    val cache = okhttp3.Cache(cacheDir.resolve("http-cache"), 10L * 1024 * 1024)
    com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder { it.cache(cache) }`,
      tag: "read-timeout",
      anchor: /loadReactNative\(this\)/,
      offset: 1,
      comment: "    //",
    }).contents;
    return project;
  });

/** Keeps unsaved text when the text size changes. Otherwise, Android would recreate all views. */
const withFontScaleChanges = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const changes = new Set(activity["android:configChanges"]?.split("|"));
    activity["android:configChanges"] = [...changes.add("fontScale")].join("|");
    return project;
  });
