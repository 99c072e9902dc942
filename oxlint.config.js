// From the lowest layer to the highest: a file imports from its own layer and from those before it.
const layers = ["platform", "i18n", "client", "store", "models"];
const screens = ["navigation", "components"];

// Imports that climb begin at the source folder, so that these rules see where they lead.
const climbing = {
  regex: "^(\\.\\./)+[^.]*$",
  message: "An import that would climb begins with @/.",
};
const ownReducer = {
  group: ["@/models/**/*educer"],
  message: "Of another domain one imports its records, actions and selectors.",
};

// So that the phone's bundle holds nothing that only the web client runs.
const onlyWeb = {
  group: ["**/webReducer", "**/webWorkflow*"],
  allowTypeImports: true,
  message: "Only the web client's own files import these.",
};
const webFiles = "**/web{Reducer,Workflow*}.ts";

const ownField = {
  group: ["react-native"],
  importNames: ["TextInput"],
  allowTypeImports: true,
  message: "Fields are those of @/platform/textInput.",
};

const refuse = (...patterns) => ({
  "eslint/no-restricted-imports": ["error", { patterns: [climbing, ...patterns] }],
});

const layerRules = layers.flatMap((layer, place) => {
  const above = {
    group: [...layers.slice(place + 1), ...screens]
      .map((higher) => `@/${higher}/**`)
      .concat("@/rootReducer", "@/rootWorkflow", "@/rootStore"),
    message: `src/${layer}/ imports only from ${layers.slice(0, place + 1).join(", ")}.`,
  };
  return [
    { files: [`src/${layer}/**`], rules: refuse(above, ownReducer, onlyWeb) },
    { files: [`src/${layer}/${webFiles}`], rules: refuse(above, ownReducer) },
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
      rules: refuse(ownReducer, onlyWeb, ownField),
    },
    { files: ["src/root*.ts"], rules: refuse(onlyWeb) },
    // Tests may look from anywhere at anything.
    {
      files: ["src/**/*.test.ts", "src/**/*.test.tsx", "src/**/*.test.*.tsx"],
      rules: { "eslint/no-restricted-imports": "off" },
    },
    // In a browser, waiting for a text is an assertion.
    { files: ["e2e/**"], rules: { "jest/expect-expect": "off" } },
  ],
};
