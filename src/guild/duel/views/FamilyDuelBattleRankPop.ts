/*
 * Lists who has damaged one foe, and how much. The popup shows what is already stored for the
 * target, asks the server for more if the last request is old enough, and redraws when the ranking
 * event arrives.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { MapDamageRankItem } from "@/pve/modes/hud/damageRows";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { caption, spacing } from "@/widgets/theme";
import type { DamageRankEntry } from "@/world/map/protocol";
import { FamilyDuelMsgProxy } from "../FamilyDuelMsgProxy";
import { DuelOp } from "../protocol";

const FRESH_SECONDS = 60;

const rankSkin = skin("FamilyDuelHelpRankPop", () => {
  const places = list({ renderer: MapDamageRankItem, gap: spacing.xs });
  const emptyTip = emptyListTip("fd_nobody");
  const headings = row({ padding: [0, spacing.md] }, caption("fd_8", { flex: 1 }), caption("fd_9"));
  const frameGroup = popGroup("fd_7", headings, group({ height: 460 }, scroller(FILL, places), emptyTip));
  return { root: frameGroup, parts: { frameGroup, headings, places, emptyTip } };
});

/** Who has done how much to a member of a guild, in all fights of the duel. */
export class FamilyDuelBattleRankPop extends BasePopFrame<PartsOf<typeof rankSkin>> {
  constructor() {
    super("FamilyDuelBattleRankPop", rankSkin);
  }

  protected override initEvent(): void {
    // The popup may be opened from the map as well, so it closes when the scene is left.
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }

  override preData(target: number): void {
    // Reads the store at each call, so one closure serves both the first drawing and later events.
    const show = () => this.showPlaces(App.campaign.damageInfo[target]?.rank ?? []);
    this.refreshOn([GEvent.MAP_DAMAGE_RANK], show);
    show();
    const { serverSecond } = App.clock;
    // A target never asked about counts as second 0 and is requested at once. Asked at 1000, it is
    // not asked again at 1060 (60 <= 60), but is at 1061. A scene message for the target deletes
    // its entry and so lifts the wait.
    if (serverSecond - (App.fd.reqDict.get(target) ?? 0) <= FRESH_SECONDS) return;
    App.fd.reqDict.set(target, serverSecond);
    FamilyDuelMsgProxy.sendFamilyDuel(DuelOp.DamageRank, target);
  }

  private showPlaces(rank: readonly DamageRankEntry[]): void {
    const { headings, places, emptyTip } = this.parts;
    places.items = [...rank];
    headings.visible = rank.length > 0;
    emptyTip.visible = rank.length === 0;
  }
}
