import { Toast } from "@/core/notices/toast";
import { device } from "@/platform/device";
import { canOpenUrl, openUrl } from "@/platform/links";
import { settings } from "@/platform/settings";
import { strings } from "@/texts/strings";
import { ActionSheet } from "./ActionSheet";

/** Shows an address on a map: in Android's default app for maps, or in one that the user of an iPhone chooses. */
export function openMaps(address?: string | null) {
  if (!address?.trim()) {
    Toast.showNormal(strings.lackOfInformation);
    return;
  }

  const query = encodeURIComponent(address);
  if (device.os === "android") {
    openMap(`geo:0,0?q=${query}`);
    return;
  }
  const maps = {
    "Apple Maps": `maps:0,0?q=${query}`,
    "Яндекс.Карты": `https://${settings.YANDEX_MAPS_HOST}/maps?text=${query}`,
    "Google Maps": `https://${settings.GOOGLE_MAPS_HOST}/maps?q=${query}`,
  };
  ActionSheet.show({ options: Object.keys(maps), callback: (index) => openMap(Object.values(maps)[index] ?? "") });
}

async function openMap(url: string) {
  try {
    if (await canOpenUrl(url)) await openUrl(url);
    else showAlertAppNotInstalled();
  } catch {
    showAlertAppNotInstalled();
  }
}

/** Delayed until the sheet of maps has closed. */
export function showAlertAppNotInstalled() {
  setTimeout(() => Toast.showNormal(strings.mapApplicationNotInstalled), 500);
}
