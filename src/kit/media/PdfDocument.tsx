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
import { MessageScreen } from "../lists/MessageScreen";
import { NoRows } from "../lists/PagedList";
import { large, type PageToDraw, ZoomablePages } from "./ZoomablePages";
import type { Size } from "./zoom";

interface PdfDocumentProps {
  /** The URL of the file. */
  source: string;
  /** The file's name for printing and saving, without an ending. */
  name: string;
  /** Gets the path of the downloaded file. */
  onLoad: (path: string) => void;
  /** The server refused the file, or it can't be displayed. Not called when only the connection failed. */
  onUnreadable: () => void;
}

/** Downloads a PDF, whose pages can be swiped and zoomed. The file is cached, so it opens at once the next time. */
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

  /** Deletes an unreadable file from the cache, so that it is downloaded again the next time. */
  const forget = useStableCallback(() => {
    if (path) files.remove(path);
    setFailure("failed");
    onUnreadable();
  });

  if (failure) {
    return (
      <MessageScreen>
        <NoRows list={{ failure, refreshing: false, refresh: load }} empty={{}} />
      </MessageScreen>
    );
  }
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
