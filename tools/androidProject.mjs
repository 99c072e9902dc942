import plugins from "expo/config-plugins.js";

const { CodeGenerator, withMainApplication } = plugins;

// What the Android project that Expo writes needs beyond the options in app.json.
export default (config) => withPings(config);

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
