const config = require("expo/metro-config").getDefaultConfig(__dirname);

// Run a file when its exports are first used, so that the start does not run all screens' code.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Leave out unused parts of the crash reporter: screen recordings and feedback forms.
const unusedModules = /^(@sentry-internal\/(replay|feedback)|\.\/feedback(Async|Sync)\.js$)/;
config.resolver.resolveRequest = (context, name, platform) =>
  unusedModules.test(name) ? { type: "empty" } : context.resolveRequest(context, name, platform);

// In a browser, start the app after its script ends. react-native-web throws an internal error when
// it starts, and browsers scan the running script for each error. That took a quarter of the start
// time. In development, start immediately: Expo reads the server's URL from the running script.
config.serializer.getRunModuleStatement = (id, prefix) =>
  `typeof document=="undefined"||__DEV__?${prefix}__r(${id}):setTimeout(()=>${prefix}__r(${id}));`;

module.exports = config;
