import { App } from "@/core/App";
import { MapOutputCampObiter } from "../outputCamps/MapOutputCampObiter";

/** A camp of one of the three worlds. */
export class MapTimeSpaceObiter extends MapOutputCampObiter {
  protected readonly camps = App.timeplay.camps;
}
