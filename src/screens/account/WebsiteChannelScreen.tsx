import { ScrollView } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { MenuList } from "@/kit/rows/MenuList";
import { strings } from "@/texts/strings";

const texts = strings.shopSettings;

declare module "@/core/navigation" {
  interface Routes {
    WebsiteChannel: undefined;
  }
}

/** The settings of the store's own site. */
export function WebsiteChannelScreen({ navigation }: ScreenProps<"WebsiteChannel">) {
  const page = (title: string, path: string) => ({
    title,
    onPress: () => navigation.navigate("WebViewBo", { title, path }),
  });
  const openShopCard = () => navigation.navigate("ShopCardSettings", { title: texts.shopCard });

  return (
    <ScrollView>
      <MenuList
        entries={[
          { title: texts.shopCard, icon: "store", onPress: openShopCard },
          { icon: "globe", ...page(texts.domains, "/admin2/domains") },
          { icon: "truck", ...page(texts.deliveryAndPickup, "/admin2/delivery_variants") },
          { icon: "credit-card", ...page(texts.paymentTypes, "/admin2/payment_gateways") },
          { icon: "editor_theme", ...page(texts.templateEditor, "/admin2/themes") },
          { icon: "layout", ...page(texts.templatesGallery, "/admin2/remote_themes") },
          { icon: "rocket", ...page(strings.seo, "/admin2/promotion") },
        ]}
      />
    </ScrollView>
  );
}
