// Layers from the lowest to the highest. A file may import from its own layer and from lower ones.
const layers = ["platform", "i18n", "client", "store", "models"];
const screens = ["navigation", "components"];

// The layer rules check only imports with "@/", so imports from outside a folder must use it.
const parentImport = {
  regex: "^(\\.\\./)+[^.]*$",
  message: 'Import from outside this folder with "@/".',
};
const foreignReducer = {
  group: ["@/models/**/*educer"],
  message: "Don't import the reducer of another domain, only its records, actions and selectors.",
};

// Keeps code that only the web client uses out of the app's bundle.
const webClientFiles = {
  group: ["**/web[A-Z]*"],
  allowTypeImports: true,
  message: "Only files of the web client may import this file.",
};
const webFilePattern = "**/web[A-Z]*.ts";

const nativeTextInput = {
  group: ["react-native"],
  importNames: ["TextInput"],
  allowTypeImports: true,
  message: "Import TextInput from @/platform/textInput.",
};

const restrictImports = (...patterns) => ({
  "eslint/no-restricted-imports": ["error", { patterns: [parentImport, ...patterns] }],
});

const layerRules = layers.flatMap((layer, index) => {
  const higherLayers = {
    group: [...layers.slice(index + 1), ...screens]
      .map((higher) => `@/${higher}/**`)
      .concat("@/rootReducer", "@/rootWorkflow", "@/rootStore"),
    message: `src/${layer}/ may import only from ${layers.slice(0, index + 1).join(", ")}.`,
  };
  return [
    {
      files: [`src/${layer}/**`],
      rules: restrictImports(higherLayers, foreignReducer, webClientFiles),
    },
    {
      files: [`src/${layer}/${webFilePattern}`],
      rules: restrictImports(higherLayers, foreignReducer),
    },
  ];
});

module.exports = {
  plugins: ["typescript", "import", "react", "jest", "unicorn", "oxc"],
  ignorePatterns: ["node_modules", "dist", ".expo", "android", "ios"],
  categories: { correctness: "error" },
  rules: {
    "import/no-cycle": ["error", { ignoreTypes: false }],
    "react/rules-of-hooks": "error",
    "react/exhaustive-deps": "error",
    "typescript/no-explicit-any": "error",
    "typescript/no-non-null-assertion": "error",
    "typescript/no-floating-promises": "error",
    "typescript/no-misused-promises": "error",
    "eslint/eqeqeq": ["error", "always", { null: "ignore" }],
    "eslint/no-unused-vars": ["error", { argsIgnorePattern: "^_" }],
  },
  overrides: [
    ...layerRules,
    {
      files: ["src/components/**", "src/navigation/**"],
      rules: restrictImports(foreignReducer, webClientFiles, nativeTextInput),
    },
    { files: ["src/root*.ts"], rules: restrictImports(webClientFiles) },
    // Tests may import from all layers.
    {
      files: ["src/**/*.test.ts", "src/**/*.test.tsx", "src/**/*.test.*.tsx"],
      rules: { "eslint/no-restricted-imports": "off" },
    },
    // Browser tests may check a result by waiting for a text, without calling `expect`.
    { files: ["e2e/**"], rules: { "jest/expect-expect": "off" } },
  ],
};
