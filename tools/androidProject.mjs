import plugins from "expo/config-plugins.js";

const { AndroidConfig, CodeGenerator, withAndroidManifest, withMainApplication } = plugins;

// What the Android project that Expo writes needs beyond the options in app.json.
export default (config) => withLivingViews(withPings(config));

/**
 * By itself React Native never asks whether a connection still lives. One that died without a word
 * would be given each new request, and none would be answered.
 */
const withPings = (config) =>
  withMainApplication(config, (project) => {
    const file = project.modResults;
    file.contents = CodeGenerator.mergeContents({
      src: file.contents,
      newSrc: `    com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder {
      it.pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
    }`,
      tag: "pings",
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
