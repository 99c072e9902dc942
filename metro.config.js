const config = require("expo/metro-config").getDefaultConfig(__dirname);

// A file runs when something of it is first used, so that a start does not pay for every screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Parts of the crash reporter that record the screen and ask people for their opinion, in browsers only.
const unused = /^(@sentry-internal\/(replay|feedback)|\.\/feedback(Async|Sync)\.js$)/;
config.resolver.resolveRequest = (context, name, platform) =>
  unused.test(name) ? { type: "empty" } : context.resolveRequest(context, name, platform);

// react-native-web makes the browser throw as it starts, and a browser then goes through the whole script
// that is being run. So the app begins once its script has ended; phones have no such trouble. In
// development it begins within the script, whose address says where its server is.
config.serializer.getRunModuleStatement = (id, prefix) =>
  `typeof document=="undefined"||__DEV__?${prefix}__r(${id}):setTimeout(()=>${prefix}__r(${id}));`;

module.exports = config;
