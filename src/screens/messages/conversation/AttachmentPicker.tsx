import { useRef } from "react";
import { pickDocuments, pickPictures, takePicture } from "@/core/pickFiles";
import { useAppDispatch } from "@/core/state";
import type { LocalAttachment } from "@/data/messages/drafts";
import { MenuActionSheet } from "@/kit/actionSheetsIndex";
import type { MenuActionSheetHandle } from "@/kit/sheets/MenuActionSheet";
import { NativeTouchable, TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import type { PickedFile } from "@/platform/filePicker";
import { files } from "@/platform/files";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { composerStyles } from "./composerStyles";

interface AttachmentPickerProps {
  disabled: boolean;
  /** Called for each file. */
  pickCallback: (file: LocalAttachment) => void;
  /** The number of files that can still be added. */
  selectionLimit: number;
}

/** The paperclip button, which adds files from the camera, the gallery or the phone's folders. */
export function AttachmentPicker({ disabled, pickCallback, selectionLimit }: AttachmentPickerProps) {
  const dispatch = useAppDispatch();
  const sheet = useRef<MenuActionSheetHandle>(null);

  const report = async (pick: () => Promise<PickedFile[]>, usualType: string) => {
    for (const file of await dispatch(pick)) {
      toAttachment(file, usualType).then(pickCallback, () => Toast.showNormal(strings.errors.filePickerError));
    }
  };
  const pictures = (pick: () => Promise<PickedFile[]>) => report(pick, "video/mp4");

  const { camera, photo, video, gallery, document } = strings.buttons;
  const isIos = device.os === "ios";
  const options = [
    { text: isIos ? camera : photo, icon: "camera", callback: () => pictures(() => takePicture("mixed")) },
    { text: video, icon: "video-camera", callback: () => pictures(() => takePicture("video")), isHidden: isIos },
    { text: gallery, icon: "images", callback: () => pictures(() => pickPictures("mixed", selectionLimit)) },
    { text: document, icon: "file", callback: () => report(() => pickDocuments(selectionLimit), "unknown") },
  ] as const;

  return (
    <>
      <NativeTouchable
        onPress={() => sheet.current?.show({ options: [...options] })}
        disabled={disabled}
        accessibilityLabel={strings.ticketAttachmentAdd}
        style={composerStyles.button}
      >
        <TarveloIcon name="paperclip_2" size={28} color={disabled ? colors.secondaryText : colors.primary} />
      </NativeTouchable>
      <MenuActionSheet ref={sheet} contentContainerStyle={{ paddingHorizontal: 0 }} />
    </>
  );
}

async function toAttachment({ uri, name, type, size }: PickedFile, usualType: string): Promise<LocalAttachment> {
  const info = await files.info(uri);
  return {
    path: uri,
    filename: name ?? info.name,
    content_type: type || usualType,
    byte_size: info.size || size || 0,
  };
}
