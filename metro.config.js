const config = require("expo/metro-config").getDefaultConfig(__dirname);

// Run a file when its exports are first used. Otherwise, the start would run all screens' code.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Leave out unused parts of the crash reporter: screen recordings and feedback forms.
const unusedModules = /^(@sentry-internal\/(replay|feedback)|\.\/feedback(Async|Sync)\.js$)/;
config.resolver.resolveRequest = (context, name, platform) =>
  unusedModules.test(name) ? { type: "empty" } : context.resolveRequest(context, name, platform);

// In a browser, start the app after its script has ended. react-native-web throws an error when it
// starts. Within the script, the browser would then scan the whole script, which took a quarter of
// the start time. In development, start immediately: Expo reads the server's URL from the running
// script.
config.serializer.getRunModuleStatement = (id, prefix) =>
  `typeof document=="undefined"||__DEV__?${prefix}__r(${id}):setTimeout(()=>${prefix}__r(${id}));`;

module.exports = config;
