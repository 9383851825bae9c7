import { createSlice, nanoid, type PayloadAction } from "@reduxjs/toolkit";
import { SERVER_ERROR } from "./requests/httpStatus";
import type { RequestFailure } from "./requests/requests";
import { sendInTurn } from "./requests/turns";
import type { CompoundAction, RootState } from "./state";

/** A file of the phone that is uploaded to a record. */
export interface Upload {
  id: string;
  path: string;
  filename?: string;
  type?: string;
  /** Whether it waits to be retried or removed. */
  hasFailed?: boolean;
}

/**
 * The running work on records, by their names ("supplies/12"). It continues when its screen is left, is shown wherever
 * the record is shown, and ends with the session.
 */
interface Work {
  steps: Partial<Record<string, true>>;
  uploads: Partial<Record<string, Upload[]>>;
}

declare module "@/core/state" {
  interface RootState {
    work: Work;
  }
}

const {
  reducer,
  actions: { beginStep, endStep, addUploads, failUpload, dropUpload },
} = createSlice({
  name: "work",
  initialState: (): Work => ({ steps: {}, uploads: {} }),
  reducers: {
    beginStep: ({ steps }, { payload }: PayloadAction<string[]>) => {
      for (const record of payload) steps[record] = true;
    },
    endStep: ({ steps }, { payload }: PayloadAction<string[]>) => {
      for (const record of payload) delete steps[record];
    },
    addUploads: ({ uploads }, { payload: { record, added } }: PayloadAction<{ record: string; added: Upload[] }>) => {
      uploads[record] = [...without(uploads[record], added), ...added];
    },
    failUpload: ({ uploads }, { payload: { record, id } }: PayloadAction<{ record: string; id: Upload["id"] }>) => {
      for (const upload of uploads[record] ?? []) if (upload.id === id) upload.hasFailed = true;
    },
    dropUpload: ({ uploads }, { payload: { record, id } }: PayloadAction<{ record: string; id: Upload["id"] }>) => {
      uploads[record] = without(uploads[record], [{ id }]);
    },
  },
});

const without = (uploads: readonly Upload[] = [], others: readonly Pick<Upload, "id">[]) =>
  uploads.filter(({ id }) => !others.some((other) => other.id === id));

export { dropUpload, reducer as work };

/**
 * Runs a step that must not run twice, whichever screen starts it. Returns undefined if another step of one of the
 * records is running.
 */
export const takeStep =
  <Result>(records: string[], step: CompoundAction<Promise<Result>>): CompoundAction<Promise<Result | undefined>> =>
  async (dispatch, getState) => {
    if (records.some((record) => isInStep(getState(), record))) return;
    dispatch(beginStep(records));
    try {
      return await dispatch(step);
    } finally {
      dispatch(endStep(records));
    }
  };

export const isInStep = ({ work }: RootState, record: string) => !!work.steps[record];

/**
 * Uploads files to a record one after another, which keeps their order, and returns the answers of those that
 * succeeded. Failed ones stay in the state, to be retried.
 */
export const upload =
  <Answer>(
    record: string,
    files: readonly (Omit<Upload, "id"> & Partial<Upload>)[],
    send: (file: Upload) => CompoundAction<Promise<Answer>>,
  ): CompoundAction<Promise<Answer[]>> =>
  (dispatch, getState) => {
    const added = files.map((file) => ({ id: nanoid(), ...file, hasFailed: false }));
    dispatch(addUploads({ record, added }));
    return sendInTurn(`${getState().loginData.sessionNumber} uploads to ${record}`, async () => {
      const answers: Answer[] = [];
      for (const file of added) {
        const { id } = file;
        await dispatch(send(file)).then(
          (answer) => {
            answers.push(answer);
            dispatch(dropUpload({ record, id }));
          },
          // A file that was refused would be refused again.
          ({ response }: RequestFailure) =>
            dispatch(
              response && response.status < SERVER_ERROR ? dropUpload({ record, id }) : failUpload({ record, id }),
            ),
        );
      }
      return answers;
    });
  };

const none: Upload[] = [];
export const uploadsTo = ({ work }: RootState, record: string) => work.uploads[record] ?? none;

/** Whether there are files that would be lost with the session. */
export const hasUploads = ({ work }: RootState) => Object.values(work.uploads).some((uploads) => uploads?.length);
