export { afterThisTask, atOnce, goOn, inSlices, type Steps, showInSlices, slicedJobs } from "./inSlices";
export { Random, random } from "./random";
export { type Cancel, type FrameCallback, ROUNDING_MS, TICK_MS, TICKS_PER_SECOND, ticker } from "./ticker";
