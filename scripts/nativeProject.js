const { withAndroidManifest, withPodfile, withPodfileProperties } = require("expo/config-plugins");

/** What the generated phone projects need beyond Expo's own settings. */
module.exports = (config) => withAddressKinds(withFirebasePods(config));

/** Firebase's libraries for iOS have to be frameworks, and the same kind of frameworks as everything else. */
function withFirebasePods(config) {
  const flags = "$RNFirebaseDisableSPM = true\n$RNFirebaseAsStaticFramework = true\n";
  const withProperties = withPodfileProperties(config, (project) => {
    project.modResults["ios.useFrameworks"] = "static";
    return project;
  });
  return withPodfile(withProperties, (project) => {
    if (!project.modResults.contents.includes(flags)) {
      project.modResults.contents = flags + project.modResults.contents;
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
    manifest.queries = [...(manifest.queries ?? []), { intent }];
    return project;
  });
}
