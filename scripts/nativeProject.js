const {
  withAndroidManifest,
  withAppBuildGradle,
  withInfoPlist,
  withPodfile,
  withPodfileProperties,
} = require("expo/config-plugins");

/** Changes to the generated phone projects that Expo has no settings for. */
module.exports = (config) => {
  const project = withSigning(withAddressKinds(withFirebasePods(config)));
  return config.extra.demo ? withPlainHttp(project) : project;
};

/** Firebase's iOS libraries must be built as frameworks, static ones like all others. */
function withFirebasePods(config) {
  const flags = [
    "$RNFirebaseDisableSPM = true",
    "$RNFirebaseAsStaticFramework = true",
    "$RNFirebaseAnalyticsWithoutAdIdSupport = true",
  ].join("\n");
  const withProperties = withPodfileProperties(config, (project) => {
    project.modResults["ios.useFrameworks"] = "static";
    return project;
  });
  return withPodfile(withProperties, (project) => {
    if (!project.modResults.contents.includes(flags)) {
      project.modResults.contents = `${flags}\n${project.modResults.contents}`;
    }
    return project;
  });
}

/** Android answers `canOpenURL` only for URL schemes that the manifest declares. */
function withAddressKinds(config) {
  return withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const intent = ["http", "geo", "tel", "mailto"].map((scheme) => ({
      action: [{ $: { "android:name": "android.intent.action.VIEW" } }],
      data: [{ $: { "android:scheme": scheme } }],
    }));
    // All in the existing <queries>: several such elements may conflict.
    const [queries = {}] = manifest.queries ?? [];
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intent] }];
    return project;
  });
}

function withSigning(config) {
  const line = '\napply from: "$rootDir/../scripts/signing.gradle"\n';
  return withAppBuildGradle(config, (project) => {
    if (!project.modResults.contents.includes(line)) project.modResults.contents += line;
    return project;
  });
}

/** Allows HTTP without TLS, for the sample services. */
function withPlainHttp(config) {
  const onAndroid = withAndroidManifest(config, (project) => {
    const [application] = project.modResults.manifest.application;
    application.$["android:usesCleartextTraffic"] = "true";
    return project;
  });
  return withInfoPlist(onAndroid, (project) => {
    // Replaces the whole setting: iOS ignores this key if there is a narrower one beside it.
    project.modResults.NSAppTransportSecurity = { NSAllowsArbitraryLoads: true };
    return project;
  });
}
