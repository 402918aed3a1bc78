import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab, TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import type { RankType } from "../RankType";
import { rankTabIcon } from "../rankArt";
import { rankModeOf } from "../rankModes";
import { ranksDot } from "./ranksDot";
import { WorldRankView } from "./WorldRankView";

/** Shows the lists it is opened with, a tab for each. */
export class WorldRankFrame extends TabFrame {
  private types: readonly RankType[] = [];

  constructor(id: string) {
    super(id, () => this.types.flatMap(tabOf), { background: sceneryName("ranks") });
  }

  /** @param types Absent when it is only turned to another tab. */
  override preData(type?: TabKey, types?: unknown): void {
    if (Array.isArray(types)) this.types = types;
    super.preData(type);
  }

  /** The way back leads to the same lists. */
  protected override tabChanged({ key }: Tab): void {
    this.openParams = [key, this.types];
  }
}

function tabOf(type: RankType): Tab[] {
  const mode = rankModeOf(type);
  if (!mode) return [];
  return [
    {
      key: type,
      label: mode.title,
      isGlobal: mode.isGlobal,
      icon: (selected) => rankTabIcon(type, selected),
      page: () => new WorldRankView(type),
      redDot: ranksDot(type),
    },
  ];
}
