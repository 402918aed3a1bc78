import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { BattleAvo } from "@/battle/records/BattleAvo";
import { BattleData } from "@/battle/records/BattleData";
import { UnitType } from "@/battle/records/UnitType";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { PlaneTrack } from "@/pve/godsPlane/protocol";
import type { SaintPoint } from "../protocol";

const FIRST_ID = 100_000;
/** Its blows are reckoned from its sign; this only keeps the record whole. */
const ATTACK = 100;

/** The saint of a sign, which stands on its point of the road. */
export class SaintVo extends BattleAvo {
  override type: number = UnitType.Saint;
  override attr = BattleData.of({ hp: 1, atk: ATTACK });
  readonly utemp: UpgradeTemp | undefined;
  readonly chatPops: readonly string[];

  constructor(
    readonly stype: number,
    point: SaintPoint,
  ) {
    super();
    this.utemp = rowOf(PlaneTrack.Zodiac, stype);
    this.id = FIRST_ID + stype;
    this.x = point.x;
    this.y = point.y;
    this.chatPops = point.pop;
    this.model = point.model ?? this.utemp?.modulstr ?? "";
    this.name = this.utemp?.name ?? "";
    this.level = App.godsplane.getZodiacGrade(stype);
    this.showName = true;
  }

  get skillId(): number {
    return (this.utemp?.skillid ?? 0) + 1;
  }
}
