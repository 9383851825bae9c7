/*
 * Shows an attachment as a row with its name and size, or as a bare icon, and opens it on a tap.
 * The tap goes through `runOnce` to `open`, which downloads to a local path only if no file is
 * there and then hands that path to the viewer. `received` is undefined except during a download,
 * and it drives both the busy state and the size text. `isDownloaded` only chooses the icon of the
 * row: whether to download is decided by a new look at the disk on each tap.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { requestWriteStoragePermission } from "@/core/permissions";
import { useAppDispatch } from "@/core/state";
import type { TarveloIconName } from "@/kit/basics/TarveloIcon";
import { CustomText, NativeTouchable, TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { attempt } from "@/platform/attempt";
import { files } from "@/platform/files";
import { formatBytes } from "@/texts/format";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { AttachmentFile } from "./attachmentFile";

interface FileAttachmentProps {
  file: AttachmentFile;
  /** Shows only the icon. */
  minMode?: boolean;
  disabled?: boolean;
}

/** A file that a tap downloads, if needed, and opens in the phone's own viewer. */
export function FileAttachment({ file, minMode = false, disabled = false }: FileAttachmentProps) {
  const { path, filename, content_type, byte_size } = file;
  const dispatch = useAppDispatch();
  const [isDownloaded, setDownloaded] = useState(false);
  const [received, setReceived] = useState<number>();
  const [, runOnce] = useRunOnce();
  const localPath = pathOf(file);

  // Runs again when the path changes. If the check itself fails, `isDownloaded` keeps its value,
  // so at first the download icon stays.
  useEffect(() => {
    files.exists(localPath).then(setDownloaded, () => undefined);
  }, [localPath]);

  // Catches nothing itself: a rejection skips the toast and the downloaded mark, and ends in the
  // catch of `open`.
  const download = async () => {
    await requestWriteStoragePermission();
    // Zero, not undefined, marks the row as busy before the first progress is reported.
    setReceived(0);
    await dispatch(() => files.download(path, localPath, { onProgress: setReceived }));
    setReceived(undefined);
    setDownloaded(true);
    Toast.showNormal(strings.texts.fileDownloaded, { placement: "top" });
  };
  const open = async () => {
    try {
      // The phone may have cleared its cache since.
      if (!(await files.exists(localPath))) await download();
      await files.open(localPath, content_type);
    } catch {
      // A failed download leaves its last progress here. Without this the row would stay busy and
      // show a partial size.
      setReceived(undefined);
      Toast.showError(strings.errors.downloadFileError, { placement: "top" });
    }
  };

  const kind = kindOf(content_type);
  const icon = <TarveloIcon name={kind.icon} size={minMode ? 40 : 44} color={kind.color} />;
  if (minMode) {
    return (
      <NativeTouchable
        onPress={() => runOnce(open)}
        disabled={disabled}
        accessibilityLabel={filename}
        style={styles.small}
      >
        {icon}
      </NativeTouchable>
    );
  }

  // During a download this gives "received / total", otherwise the total alone, since
  // `filter(Boolean)` drops the undefined part. The extension is what follows the last dot:
  // "a.tar.gz" gives "GZ".
  const size = [received === undefined ? undefined : formatBytes(received), formatBytes(byte_size)];
  const extension = filename.split(".").at(-1)?.toUpperCase();
  return (
    <NativeTouchable
      onPress={() => runOnce(open)}
      accessibilityState={{ busy: received !== undefined }}
      style={styles.row}
    >
      {isDownloaded ? icon : <TarveloIcon name="download" size={44} color={colors.primary} />}
      <View style={styles.facts}>
        <CustomText color="link" numberOfLines={1}>
          {filename || strings.attachment}
        </CustomText>
        <CustomText type="caption1" color="secondaryText">
          {`${size.filter(Boolean).join(" / ")} ${extension}`}
        </CustomText>
      </View>
    </NativeTouchable>
  );
}

/** A folder for each attachment, since many have the same name. Names that can't be used become "file". */
function pathOf({ id, filename }: AttachmentFile): string {
  const folder = `attachment-${id}`;
  // Leading spaces and dots go: " ..plan.pdf" becomes "plan.pdf", and "..." becomes an empty name.
  const name = filename.replace(/^[\s.]+/, "");
  return attempt(() => files.pathFor(name, folder)) ?? files.pathFor("file", folder);
}

/**
 * The first match wins. The patterns starting with ^ test the beginning of the type, the last two
 * match anywhere, so "application/vnd.ms-excel" gets "file-xls".
 */
const kinds: [test: RegExp, icon: TarveloIconName, color: string][] = [
  [/^audio/, "file-audio", "blue"],
  [/^video/, "file-video", "black"],
  [/^text/, "file-text", "grey"],
  [/^application\/pdf/, "file-pdf", "brown"],
  [/^application\/msword/, "file-doc", "green"],
  [/excel/, "file-xls", "green"],
  [/compress|zip/, "file-archive", "#f58e20"],
];

function kindOf(type: string): { icon: TarveloIconName; color: string } {
  // With no match the empty array lets both defaults apply: "application/json" gets the black
  // "file" icon.
  const [, icon = "file", color = "black"] = kinds.find(([test]) => test.test(type)) ?? [];
  return { icon, color };
}

const styles = StyleSheet.create({
  small: { flex: 1, alignItems: "center", justifyContent: "center" },
  row: { flexDirection: "row", alignItems: "center", gap: 8, minHeight: 60 },
  facts: { flexShrink: 1, gap: 4 },
});
