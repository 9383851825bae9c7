import { useEffect, useRef, useState } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { whenInSight } from "@/core/navigation/whenInSight";
import { isSameText } from "@/core/requests/addOnce";
import { useAppDispatch } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import {
  collectionRecord,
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
import { NoRecord } from "@/kit/record/NoRecord";
import { changesOf } from "@/kit/record/typing";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { useRecord } from "@/kit/record/useRecord";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { CollectionFields, type CollectionValues } from "./CollectionFields";

declare module "@/core/navigation" {
  interface Routes {
    Collection: AcceptParams & {
      title: string;
      /** Without an id it is a new one. */
      collection?: Partial<Collection>;
      /** Given by notifications in place of `collection`. */
      id?: Collection["id"];
    };
  }
}

/** The form of a new or an existing category. */
export function CollectionScreen(props: ScreenProps<"Collection">) {
  const { collection, id } = props.route.params;
  const [created, setCreated] = useState<Created>();
  const knownId = created?.collection.id ?? collection?.id ?? id;

  return collection && knownId === undefined ? (
    <NewCollection {...props} parentId={collection.parent_id ?? null} onCreated={setCreated} />
  ) : (
    <ExistingCollection {...props} id={Number(knownId)} picture={created?.picture} />
  );
}

interface Created {
  collection: Collection;
  /** Isn't uploaded yet. */
  picture: PickedPicture;
}

interface NewProps extends ScreenProps<"Collection"> {
  parentId: Collection["parent_id"];
  onCreated: (created: Created) => void;
}

function NewCollection({ navigation, parentId, onCreated }: NewProps) {
  const dispatch = useAppDispatch();
  const sentWith = useRef<PickedPicture>(null);
  const form = useNewRecordForm<CollectionValues, Collection>(blank, {
    to: `collections below ${parentId}`,
    create: ({ picture, ...values }) => {
      sentWith.current = picture;
      // The server has defaults for the fields that are left out, such as the sort order of the products.
      return dispatch(createCollection({ parent_id: parentId, ...changesOf<Partial<Collection>>(values, blank) }));
    },
    newest: () => dispatch(getAllCollectionsBelow(parentId)),
    isSame: ({ title }, sent) => isSameText(title, sent.title),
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

interface ExistingProps extends ScreenProps<"Collection"> {
  picture?: PickedPicture;
}

function ExistingCollection({ id, ...props }: ExistingProps & Pick<Collection, "id">) {
  const load = useRecord(collectionRecord, id);
  return load.record ? <CollectionCard {...props} collection={load.record} /> : <NoRecord load={load} />;
}

function CollectionCard({ navigation, collection, picture: firstPicture }: ExistingProps & { collection: Collection }) {
  const dispatch = useAppDispatch();
  const { id } = collection;
  const image = useLoad(() => getCollectionImage(id), id);
  const [isImageDeleted, setImageDeleted] = useState(false);
  const storedImage = isImageDeleted ? null : image.answer;

  const replacePicture = async ({ path, filename, type = "image/jpeg" }: PickedPicture) => {
    // It may not be known yet whether the server has a picture.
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
  useHeaderParams(navigation, { title: collection.title, acceptFunction: save, withoutGoingBack: true });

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

const blank = valuesOf({});
