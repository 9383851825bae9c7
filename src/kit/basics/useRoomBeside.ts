import { useTextScale } from "@/platform/textSize";

/** Whether two things fit side by side. With large texts each takes a line of its own. */
export const useRoomBeside = () => useTextScale() <= 1.4;
