const plugins = require("expo/config-plugins");

const { AndroidConfig, CodeGenerator, withAndroidManifest, withMainApplication } = plugins;

// What the Android project that Expo writes needs beyond the options in app.json.
module.exports = (config) => withLivingViews(withReadTimeout(config));

/**
 * By itself React Native never asks whether a connection still lives. One that died without a word
 * would be given each new request, and none would be answered. OkHttp asks after a timeout of its own,
 * so that has to come before the app gives up, after 30 seconds. Regular pings would end connections
 * that live: on a slow line, their answers wait behind all else that is on its way.
 *
 * The factory serves pictures, too. Its clients have no cache, so requests are given theirs back.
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

/** Else Android ends all views when the size of texts changes, and what was typed is gone. */
const withLivingViews = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const changes = new Set(activity["android:configChanges"]?.split("|"));
    activity["android:configChanges"] = [...changes.add("fontScale")].join("|");
    return project;
  });
