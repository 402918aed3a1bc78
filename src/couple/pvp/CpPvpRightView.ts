import { App } from "@/core/App";
import { CpTrialMapView } from "../trial/CpTrialMapView";

/** The same panel as in the trial, whose time runs from the start. */
export class CpPvpRightView extends CpTrialMapView {
  constructor() {
    super(App.cp.cpPvpMapEndTime - App.clock.serverSecond, "CpPvpRightView");
    this.start();
  }
}
