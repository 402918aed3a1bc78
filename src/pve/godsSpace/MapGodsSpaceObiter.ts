import { App } from "@/core/App";
import { MapOutputCampObiter } from "../outputCamps/MapOutputCampObiter";

/** A camp of the gods' space. */
export class MapGodsSpaceObiter extends MapOutputCampObiter {
  protected readonly camps = App.gsm;
}
