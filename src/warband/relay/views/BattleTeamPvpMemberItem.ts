/*
 * Draws one place of a line-up: a head, a glow behind it for whoever fights, and a stamp over it
 * for the fallen. The fighter is fixed at construction, while `mark` sets the state anew and must
 * be called again when it changes.
 */
import { App } from "@/core/App";
import { CENTER, Component, group, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { glow, stamp } from "@/widgets/theme";
import type { RelayFighter } from "../../model/modeRecords";

const HEAD = 66;
const FALLEN = 0x6b7280;

const memberSkin = skin("BattleTeamPvpMemberItem", () => {
  // The glow is 66 + 34 = 100 wide in a root of 66 + 6 = 72, so it reaches 14 beyond each edge.
  const light = glow({ ...CENTER, width: HEAD + 34, height: HEAD + 34, visible: false });
  const head = headView({ size: HEAD, ...CENTER });
  const fallenImg = stamp("band_relay_fallen", "red", { ...CENTER, scaleX: 0.75, scaleY: 0.75, visible: false });
  return {
    root: group({ width: HEAD + 6, height: HEAD + 6 }, light, head, fallenImg),
    parts: { light, head, fallenImg },
  };
});

/** One place of a line-up. */
export class BattleTeamPvpMemberItem extends Component<PartsOf<typeof memberSkin>> {
  constructor(private readonly fighter?: RelayFighter) {
    super(memberSkin);
    if (fighter) this.parts.head.player = fighter;
    else this.parts.head.setData();
  }

  /** Marks the fallen, and whoever fights just now. */
  mark(fighting?: readonly number[]): void {
    const { fighter, parts } = this;
    const isFallen = fighter !== undefined && App.bt.pvpDiePlayerUid.includes(fighter.uid);
    parts.fallenImg.visible = isFallen;
    // White as a tint leaves the colours as they are, which undoes an earlier grey.
    parts.head.tint = isFallen ? FALLEN : 0xffffff;
    // Being fallen wins over fighting, so a uid in both lists gets the stamp and no glow.
    parts.light.visible = !isFallen && fighter !== undefined && (fighting?.includes(fighter.uid) ?? false);
  }
}
