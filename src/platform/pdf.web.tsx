import { useEffect, useState } from "react";
import { readFile } from "./files.web";
import type { PdfView as PhoneView } from "./pdf";

export const PdfView: typeof PhoneView = ({ path, onError }) => {
  const [address, setAddress] = useState("");

  useEffect(() => {
    let made = "";
    readFile(path).then((file) => {
      // Without this type the browser would download the file instead of showing it.
      made = URL.createObjectURL(new Blob([file], { type: "application/pdf" }));
      setAddress(made);
    }, onError);
    return () => URL.revokeObjectURL(made);
  }, [path]);

  return address && <iframe title="PDF" src={address} style={{ border: 0, width: "100%", height: "100%" }} />;
};
