import Svg, { Circle, Path } from "react-native-svg";
import type { TicketOpinion } from "@/data/messages/ticket";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** The possible ratings of the support team, best first. */
export const smiles: Record<TicketOpinion, { name: string; color: string; mouth: string }> = {
  good: { name: strings.rate.good, color: colors.green, mouth: "M7.5 14.5 Q12 19 16.5 14.5" },
  neutral: { name: strings.rate.normal, color: colors.primary, mouth: "M8 15.5 H16" },
  bad: { name: strings.rate.bad, color: colors.red, mouth: "M7.5 17 Q12 12.5 16.5 17" },
};

export function Face({ opinion }: { opinion: TicketOpinion }) {
  const { color, mouth } = smiles[opinion];
  return (
    <Svg width={50} height={50} viewBox="0 0 24 24">
      <Circle cx={12} cy={12} r={9} stroke={color} strokeWidth={2} fill="none" />
      <Circle cx={8.5} cy={9.5} r={1.5} fill={color} />
      <Circle cx={15.5} cy={9.5} r={1.5} fill={color} />
      <Path d={mouth} stroke={color} strokeWidth={1.8} strokeLinecap="round" fill="none" />
    </Svg>
  );
}
