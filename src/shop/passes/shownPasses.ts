import { App } from "@/core/App";
import { HALL_PASSES, passTracks } from "./passTracks";

/** Which of these passes the hall can show now. An empty list stands for all that belong there. */
export function shownPasses(types: readonly number[] = []): number[] {
  const listed = types.length > 0 ? types : HALL_PASSES;
  return listed.filter((type) => passTracks.find(type) && App.flg.checkTogDisplay(type));
}
