/*
 * Wraps the labyrinth view in a tab frame with a single tab, which carries the scenery, the switch
 * that governs it and the combined red dot of checks and pet.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { PlaneSwitch } from "../../godsPlane/protocol";
import { labyrinthDot } from "../redPoints";
import { MinoTaosMazeView } from "./MinoTaosMazeView";

export class MinoTaosMazeFrame extends TabFrame {
  constructor(id: string) {
    super(id, [
      {
        key: 0,
        label: "labyrinth",
        background: sceneryName("labyrinth"),
        switchId: PlaneSwitch.Labyrinth,
        page: () => new MinoTaosMazeView(),
        redDot: labyrinthDot,
      },
    ]);
  }
}
