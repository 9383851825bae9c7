import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { isInStep } from "@/core/work";
import { TarveloIcon } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";

interface DeleteSignProps {
  /** See `deletePart`. */
  part: string;
  size: number;
  color: string;
}

/** A bin, or a spinner while this part of a product is being deleted. */
export function DeleteSign({ part, size, color }: DeleteSignProps) {
  const isDeleting = useTypeSelector((state) => isInStep(state, part));
  return isDeleting ? <ActivityIndicator color={color} /> : <TarveloIcon name="delete" size={size} color={color} />;
}

/** Covers a tile that a press deletes. */
export const DeleteVeil = ({ part }: Pick<DeleteSignProps, "part">) => (
  <View style={styles.veil}>
    <DeleteSign part={part} size={32} color={colors.white} />
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(43, 45, 51, 0.4)",
  },
});
