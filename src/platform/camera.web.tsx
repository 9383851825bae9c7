/*
 * Shows the scanning view once the barcode reader knows where its WebAssembly file is, and a black
 * area until then. Codes from `codeScanned` reach `onScan` in both states.
 */
import { useEffect, useState } from "react";
import { View } from "react-native";
import readerFile from "zxing-wasm/reader/zxing_reader.wasm";
import { codeScanned } from "./phone.web";
import { ScanningView } from "./ScanningView";

export const CodeCamera: typeof import("./camera").CodeCamera = (props) => {
  const { onScan } = props;
  const [isReady, setReady] = useState(false);

  useEffect(() => codeScanned.on(onScan), [onScan]);
  useEffect(() => {
    prepareReader().then(() => setReady(true));
  }, []);

  // Mounted earlier, the view could start the reader before `locateFile` is overridden.
  return isReady ? <ScanningView {...props} /> : <View style={{ flex: 1, backgroundColor: "black" }} />;
};

async function prepareReader() {
  const { prepareZXingModule } = await import("barcode-detector");
  // By default the reader downloads this file from a public CDN.
  prepareZXingModule({ overrides: { locateFile: () => readerFile } });
}
