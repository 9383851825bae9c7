import { type ReactNode, useEffect, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { fetchToCache } from "@/core/requests/fileTransfer";
import type { ListFailure } from "@/core/requests/listFailure";
import { DownloadError } from "@/platform/DownloadError";
import { files } from "@/platform/files";
import { PdfView } from "@/platform/pdf";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { NoRows } from "../lists/PagedList";
import { large, type PageToDraw, ZoomablePages } from "./ZoomablePages";
import type { Size } from "./zoom";

interface PdfDocumentProps {
  /** The address of the file. */
  source: string;
  /** What the file is called where it is printed or saved. */
  name: string;
  /** Gets the place of the loaded file on the phone. */
  onLoad: (path: string) => void;
  /** The address leads to no PDF that can be shown here. Without a connection the user can try again. */
  onUnreadable: () => void;
}

/** A PDF from the web, whose pages can be turned and zoomed. What was shown before is there at once. */
export function PdfDocument({ source, name, onLoad, onUnreadable }: PdfDocumentProps) {
  const [path, setPath] = useState<string>();
  const [failure, setFailure] = useState<ListFailure>();
  const latest = useRef("");

  const load = useStableCallback(() => {
    latest.current = source;
    const isWanted = () => latest.current === source;
    setPath(undefined);
    setFailure(undefined);
    fetchToCache(source, `${name || strings.file}.pdf`).then(
      (found) => {
        if (!isWanted()) return;
        setPath(found);
        onLoad(found);
      },
      (error) => {
        if (!isWanted()) return;
        const isAnswered = error instanceof DownloadError;
        setFailure(isAnswered ? "failed" : "offline");
        if (isAnswered) onUnreadable();
      },
    );
  });
  useEffect(() => {
    load();
    return () => {
      latest.current = "";
    };
  }, [source]);

  /** Else the same unreadable file would be shown the next time. */
  const forget = useStableCallback(() => {
    if (path) files.remove(path);
    setFailure("failed");
    onUnreadable();
  });

  if (failure) return <NoRows list={{ failure, refreshing: false, refresh: load }} empty={{}} />;
  return (
    <View style={styles.room}>
      {path ? (
        <PdfView
          path={path}
          onError={forget}
          renderPages={(sizes, drawPage) => (
            <ZoomablePages
              count={sizes.length}
              name={strings.spoken.page}
              renderPage={({ place, ...page }) =>
                sizes[place] && <Paper {...page} size={sizes[place]} draw={(size) => drawPage(place, size)} />
              }
            />
          )}
        />
      ) : (
        <ActivityIndicator size="large" color={colors.loader} style={styles.spinner} />
      )}
    </View>
  );
}

interface PaperProps extends Omit<PageToDraw, "place"> {
  size: Size;
  draw: (size: Size) => ReactNode;
}

function Paper({ room, name, onSize, size, draw }: PaperProps) {
  const fit = Math.min(room.width / size.width, room.height / size.height);
  const shown = large({ width: size.width * fit, height: size.height * fit });
  const tell = useStableCallback(onSize);
  useEffect(() => tell(size), [size]);

  return (
    <View accessible accessibilityRole="image" accessibilityLabel={name} style={[room, styles.centred]}>
      <View style={[shown, styles.paper]}>{draw({ width: shown.width, height: shown.height })}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: colors.cardBackground },
  spinner: { flex: 1 },
  centred: { alignItems: "center", justifyContent: "center" },
  paper: { backgroundColor: colors.white },
});
