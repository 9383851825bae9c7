import type { SalesSchema } from "@/data/analytics/analyticsChannels";
import { strings } from "@/texts/strings";

export const schemeTitle = (scheme: SalesSchema) => scheme?.toUpperCase() ?? strings.all;
