import Svg, { Path } from "react-native-svg";

/** A video camera with a plus in it. */
export const SvgComponent = () => (
  <Svg width={36} height={36} viewBox="0 0 24 24" fill="none" stroke="#73BFDB" strokeWidth={1.5} aria-hidden>
    <Path d="M4 6h10a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2Z" strokeLinejoin="round" />
    <Path d="m16 10.5 6-3.5v10l-6-3.5M9 9v6M6 12h6" strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);
