import { type Cancel, DisplayObject, ticker } from "@/engine";

/** Ties a timer to its receiver's life when that is a display object. The result stops the timer and unties it. */
function ownedBy(receiver: unknown, stopTimer: Cancel): Cancel {
  if (!(receiver instanceof DisplayObject)) return stopTimer;
  const cancel = () => {
    stopTimer();
    receiver.off("DISPOSE", cancel);
  };
  if (receiver.disposed) stopTimer();
  else receiver.on("DISPOSE", cancel);
  return cancel;
}

/** Calls on the frame clock. Each gives the function that cancels it; disposing a receiver that is a view does too. */
export const ClockManager = {
  setTimeout<Args extends unknown[]>(
    fn: (...args: Args) => void,
    receiver: unknown,
    delay: number,
    ...args: Args
  ): Cancel {
    const cancel = ownedBy(
      receiver,
      ticker.after(delay, () => {
        cancel();
        fn.apply(receiver, args);
      }),
    );
    return cancel;
  },

  setInterval(fn: () => void, receiver: unknown, period: number): Cancel {
    return ownedBy(
      receiver,
      ticker.every(period, () => fn.call(receiver)),
    );
  },
};
