import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { doorDot } from "../redPoints";
import { SpacetimeDoorPage } from "./SpacetimeDoorPage";

/** The door at the end of the world's map. The fairy road has the same page. */
export class SpacetimeDoorFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: 0,
          name: "doorBtn",
          label: "time_door",
          page: () => new SpacetimeDoorPage(),
          redDot: doorDot,
        },
      ],
      { background: sceneryName("time_door") },
    );
  }
}
