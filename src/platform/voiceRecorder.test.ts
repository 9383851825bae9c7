/*
 * Runs the recorder hook against a fake expo-audio and checks the exact order of its effects. The
 * fake recorder, the audio mode and the spied file removal all write to one shared log, which the
 * tests compare with an expected sequence. Fake timers replace the real length of a recording.
 */
import { act, renderHook } from "@testing-library/react-native";
import { files } from "./files";
import { useVoiceRecorder } from "./voiceRecorder";

/**
 * Jest lets a mock factory use variables of this file only if their names start with `mock`.
 */
const mockLog: string[] = [];
const mockTrouble = { preparing: false };

/** As on phones, where every call to a released recorder throws. */
jest.mock("expo-audio", () => ({
  AudioQuality: {},
  setAudioModeAsync: async ({ allowsRecording }: { allowsRecording: boolean }) => {
    mockLog.push(allowsRecording ? "open" : "close");
  },
  useAudioRecorderState: () => ({ durationMillis: 0 }),
  AudioModule: {
    AudioRecorder: class {
      private isReleased = false;
      private note(call: string) {
        if (this.isReleased) throw new Error("The recorder was released");
        mockLog.push(call);
      }
      get uri() {
        // Makes a test fail if the hook reads the address only after the release.
        if (this.isReleased) throw new Error("The recorder was released");
        return "file:///voice.caf";
      }
      async prepareToRecordAsync() {
        if (mockTrouble.preparing) throw new Error("The microphone is taken");
      }
      record = () => this.note("record");
      stop = async () => this.note("stop");
      release() {
        this.note("release");
        this.isReleased = true;
      }
    },
  },
}));

const settle = () => act(() => jest.advanceTimersByTimeAsync(10));

jest.useFakeTimers();
beforeEach(() => {
  mockLog.length = 0;
  jest.spyOn(files, "remove").mockImplementation(async (uri) => void mockLog.push(`remove ${uri}`));
});

async function record(milliseconds: number) {
  const onError = jest.fn();
  const { result, unmount } = renderHook(() => useVoiceRecorder(onError));
  await settle();
  jest.advanceTimersByTime(milliseconds);
  const leave = async () => {
    unmount();
    await settle();
  };
  return { stop: result.current.stop, leave, onError };
}

const thrownAway = ["open", "record", "stop", "close", "remove file:///voice.caf", "release"];

test("a stopped recording is kept, an abandoned or very short one is deleted", async () => {
  const kept = await record(2000);
  expect(await kept.stop()).toBe("file:///voice.caf");
  await kept.leave();
  // `splice(0)` also empties the log, so the next recording in this test starts from nothing.
  expect(mockLog.splice(0)).toEqual(["open", "record", "stop", "close", "release"]);

  const left = await record(2000);
  await left.leave();
  expect(mockLog.splice(0)).toEqual(thrownAway);

  // About 100 ms is under the limit of 500, so `stop` returns nothing and leaving deletes the
  // file.
  const slip = await record(100);
  expect(await slip.stop()).toBeUndefined();
  await slip.leave();
  expect(mockLog.splice(0)).toEqual(thrownAway);
});

test("a recording that can't start closes the audio session and deletes its file", async () => {
  mockTrouble.preparing = true;
  const { onError, leave } = await record(0);
  expect(onError).toHaveBeenCalledTimes(1);
  await leave();
  // There is no "record" or "stop": `halt` awaits the failed beginning, which throws before the
  // recorder is stopped, and its `finally` still closes the session.
  expect(mockLog).toEqual(["open", "close", "remove file:///voice.caf", "release"]);
});
