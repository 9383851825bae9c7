import { useTextScale } from "@/platform/textSize";

/** Whether two things fit side by side. Large texts leave no room for that: then each takes a line of its own. */
export const useRoomBeside = () => useTextScale() <= 1.4;
