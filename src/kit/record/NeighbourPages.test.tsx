/*
 * Calls the responder handlers of NeighbourPages by hand, with made-up touch histories, to test
 * which drags it takes and when one turns the page. Page 2 stands between 1 and 3, so a drag to
 * the right leads to 1. PanResponder keeps its state between calls, so `drag` follows the order of
 * a real touch: start, move, grant, end.
 */
import { act, render, screen, waitFor } from "@testing-library/react-native";
import { Text } from "react-native";
import { NeighbourPages } from "./NeighbourPages";

const onTurn = jest.fn();

/** Simulates a horizontal drag. Returns whether the pages handle it, and a function that ends it. */
function drag(from: number, to: number) {
  const { props } = screen.UNSAFE_root.find(
    ({ type, props }) => typeof type === "string" && "onMoveShouldSetResponder" in props,
  );
  // The times must rise from event to event: PanResponder leaves out a touch that hasn't changed
  // since the last move it counted.
  const touch = (currentPageX: number, previousPageX: number, time: number) => ({
    nativeEvent: { touches: [{}] },
    touchHistory: {
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      mostRecentTimeStamp: time,
      touchBank: [
        { touchActive: true, currentPageX, previousPageX, currentPageY: 9, previousPageY: 9, currentTimeStamp: time },
      ],
    },
  });
  const moved = touch(to, from, 100);
  props.onStartShouldSetResponderCapture(touch(from, from, 1));
  props.onMoveShouldSetResponderCapture(moved);
  const isTaken: boolean = props.onMoveShouldSetResponder(moved);
  if (isTaken) props.onResponderGrant(moved);
  const end = (way: "onResponderRelease" | "onResponderTerminate") =>
    act(() => {
      // The grant has set the distance back to 0, so this move counts 200 points in 100 ms: a
      // speed of 2, above the 0.4 of `FAST`.
      props.onResponderMove(touch(to + 200, to, 200));
      props[way](touch(to + 200, to + 200, 201));
    });
  return { isTaken, end };
}

beforeEach(() => {
  onTurn.mockClear();
  render(
    <NeighbourPages
      shown={2}
      index={1}
      before={1}
      after={3}
      onTurn={onTurn}
      onEnd={jest.fn()}
      mayTurn={() => true}
      renderPage={(id) => <Text>{id}</Text>}
    />,
  );
});

test("a swipe shows the neighbour, unless it begins at the edge that an iPhone uses to go back", async () => {
  expect(drag(20, 60).isTaken).toBe(false);
  const swipe = drag(40, 80);
  expect(swipe.isTaken).toBe(true);
  swipe.end("onResponderRelease");
  await waitFor(() => expect(onTurn).toHaveBeenCalledWith(1));
});

test("a gesture that the phone takes over turns no page", async () => {
  drag(40, 80).end("onResponderTerminate");
  // Outlasts the animation of 180 ms, at whose end a turn would be reported.
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(onTurn).not.toHaveBeenCalled();
});
