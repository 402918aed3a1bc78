import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { Wall } from "../protocol";
import { CpWallView } from "./CpWallView";

const tabOf = (wall: Wall, label: string): Tab => ({
  key: wall,
  label,
  title: "cp_wall",
  page: () => new CpWallView(wall),
});

/** The walls of those who look for a partner: of the player's own server, and of all. */
export class NewCpWallFrame extends TabFrame {
  constructor(id: string) {
    const tabs = [tabOf(Wall.Local, "cp_wall_local"), tabOf(Wall.Cross, "cp_wall_cross")];
    super(id, tabs, { background: sceneryName("couple_wall") });
  }
}
