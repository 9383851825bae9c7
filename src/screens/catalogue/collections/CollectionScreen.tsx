import { useEffect, useRef, useState } from "react";
import { useHeaderParams } from "@/core/hooks/useHeaderParams";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { whenInSight } from "@/core/whenInSight";
import type { Collection } from "@/data/catalogue/collection";
import {
  collectionRecord,
  collectionsBelow,
  createCollection,
  createCollectionImage,
  deleteCollectionImage,
  getAllCollectionsBelow,
  getCollectionImage,
  updateCollection,
} from "@/data/catalogue/collections";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { useLoad } from "@/kit/lists/useLoad";
import type { PickedPicture } from "@/kit/media/getPicture";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { CollectionFields, type CollectionValues } from "./CollectionFields";

declare module "@/core/navigation" {
  interface Routes {
    Collection: AcceptParams & {
      title: string;
      /** A new one has no id. */
      collection: Partial<Collection>;
    };
  }
}

/** A category's picture, title, order of products and text. */
export function CollectionScreen(props: ScreenProps<"Collection">) {
  const { collection: given = {} } = props.route.params;
  const [created, setCreated] = useState<Created>();
  const id = created?.collection.id ?? given.id;
  const record = useTypeSelector((state) => (id === undefined ? undefined : collectionRecord.select(state, id)));
  const collection = { ...given, ...created?.collection, ...record };

  return isKnown(collection) ? (
    <KnownCollection {...props} collection={collection} picture={created?.picture} />
  ) : (
    <NewCollection {...props} parentId={given.parent_id ?? null} onCreated={setCreated} />
  );
}

interface Created {
  collection: Collection;
  /** It is still to be sent. */
  picture: PickedPicture;
}

const isKnown = (collection: Partial<Collection>): collection is Collection => collection.id !== undefined;

interface NewProps extends ScreenProps<"Collection"> {
  parentId: Collection["parent_id"];
  onCreated: (created: Created) => void;
}

function NewCollection({ navigation, parentId, onCreated }: NewProps) {
  const dispatch = useAppDispatch();
  const sentWith = useRef<PickedPicture>(null);
  const form = useNewRecordForm<CollectionValues, Collection>(valuesOf({}), {
    create: ({ picture, ...values }) => {
      sentWith.current = picture;
      return dispatch(createCollection({ parent_id: parentId, ...values }));
    },
    newest: () => dispatch(getAllCollectionsBelow(parentId)),
    isSame: ({ title }, sent) => title === sent.title,
    onFound: () => dispatch(collectionsBelow(parentId).browsed.load(1, undefined)).catch(() => undefined),
    onSaved: (collection) => {
      if (sentWith.current) onCreated({ collection, picture: sentWith.current });
      else {
        Toast.showNormal(strings.successResponse);
        whenInSight(navigation, navigation.goBack);
      }
    },
  });
  useHeaderParams(navigation, { acceptFunction: form.save, withoutGoingBack: true });

  return <CollectionFields navigation={navigation} form={form} />;
}

interface KnownProps extends ScreenProps<"Collection"> {
  collection: Collection;
  picture?: PickedPicture;
}

function KnownCollection({ navigation, collection, picture: firstPicture }: KnownProps) {
  const dispatch = useAppDispatch();
  const { id } = collection;
  const image = useLoad(() => getCollectionImage(id), id);
  const [isImageDeleted, setImageDeleted] = useState(false);
  const storedImage = isImageDeleted ? null : image.answer;

  const replacePicture = async ({ path, filename, type = "image/jpeg" }: PickedPicture) => {
    // Nobody may know yet whether there is one.
    const stored = isImageDeleted ? null : (storedImage ?? (await dispatch(getCollectionImage(id))));
    if (stored) {
      await dispatch(deleteCollectionImage(id));
      setImageDeleted(true);
    }
    await dispatch(createCollectionImage({ collection_id: id, path, fileName: filename, type }));
  };

  const form = useRecordForm(valuesOf(collection), {
    send: async ({ picture, ...changes }, values) => {
      if (Object.keys(changes).length > 0) await dispatch(updateCollection({ id, data: changes }));
      if (picture && values.picture) await replacePicture(values.picture);
    },
    always: true,
  });
  const save = async () => {
    if (await form.save()) whenInSight(navigation, navigation.goBack);
  };
  useHeaderParams(navigation, { acceptFunction: save, withoutGoingBack: true });

  useEffect(() => {
    if (!firstPicture) return;
    form.setValue("picture", firstPicture);
    save();
  }, []);

  return (
    <CollectionFields navigation={navigation} form={form} storedImage={storedImage}>
      {image.failure && <LoadFailure failure={image.failure} repeat={image.refresh} />}
    </CollectionFields>
  );
}

const valuesOf = (collection: Partial<Collection>): CollectionValues => ({
  title: collection.title ?? "",
  is_hidden: collection.is_hidden ?? false,
  recursive: collection.recursive ?? false,
  sort_type: collection.sort_type,
  description: collection.description ?? null,
  picture: null,
});
