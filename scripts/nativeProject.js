const {
  withAndroidManifest,
  withAppBuildGradle,
  withInfoPlist,
  withPodfile,
  withPodfileProperties,
} = require("expo/config-plugins");

/** What the generated phone projects need beyond Expo's own settings. */
module.exports = (config) => {
  const project = withSigning(withAddressKinds(withFirebasePods(config)));
  return config.extra.demo ? withPlainHttp(project) : project;
};

/** Firebase's libraries for iOS have to be frameworks, and the same kind of frameworks as everything else. */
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

/** Android tells only about declared kinds of addresses whether an app can open them. */
function withAddressKinds(config) {
  return withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const intent = ["http", "geo", "tel", "mailto"].map((scheme) => ({
      action: [{ $: { "android:name": "android.intent.action.VIEW" } }],
      data: [{ $: { "android:scheme": scheme } }],
    }));
    // In one element: several may not go together.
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

/** The sample services don't speak TLS. */
function withPlainHttp(config) {
  const onAndroid = withAndroidManifest(config, (project) => {
    const [application] = project.modResults.manifest.application;
    application.$["android:usesCleartextTraffic"] = "true";
    return project;
  });
  return withInfoPlist(onAndroid, (project) => {
    // Beside any narrower permission, iPhones would ignore this one.
    project.modResults.NSAppTransportSecurity = { NSAllowsArbitraryLoads: true };
    return project;
  });
}
