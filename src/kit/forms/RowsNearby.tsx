import { type ReactNode, startTransition, use, useEffect, useRef, useState } from "react";
import { Dimensions, View } from "react-native";
import { FailsAlone } from "../overlays/FailsAlone";
import { ScrollContext } from "./ScrollContext";

interface RowsNearbyProps<Row> {
  rows: readonly Row[];
  /** The estimated height of a row. */
  rowHeight: number;
  renderRow: (row: Row, index: number) => ReactNode;
  /** The index of the first row to render. */
  from?: number;
}

/** Rows in a form, which may be hundreds. Renders one screenful at first, and the next one before it is scrolled to. */
export function RowsNearby<Row>({ rows, rowHeight, renderRow, from = 0 }: RowsNearbyProps<Row>) {
  const [{ height }] = useState(() => Dimensions.get("window"));
  const [isNear, setNear] = useState(false);
  const rest = useRef<View>(null);
  const scrolled = use(ScrollContext);
  const next = from + Math.ceil(height / rowHeight);
  const isAwaited = next < rows.length && !isNear;

  useEffect(() => {
    if (!isAwaited) return;
    const look = () =>
      rest.current?.measureInWindow((_x, top) => {
        if (top < 3 * height) startTransition(() => setNear(true));
      });
    look();
    return scrolled?.on(look);
  }, [isAwaited, scrolled, height]);

  return (
    <>
      {rows.slice(from, next).map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the row inside has a key of its own
        <FailsAlone key={index} subject={row}>
          {renderRow(row, from + index)}
        </FailsAlone>
      ))}
      {isAwaited && <View ref={rest} style={{ height: (rows.length - next) * rowHeight }} />}
      {isNear && <RowsNearby rows={rows} rowHeight={rowHeight} renderRow={renderRow} from={next} />}
    </>
  );
}
