/*
 * Shows the fighters of the current battle in rows, the player's side on the left and the enemy's
 * on the right. `pairsOf` turns the formation in `App.familywar.battleInfo` into pairs, the popup
 * gives them to its list, and each row draws one pair. The parts of a row are kept as arrays with
 * two entries, where index 0 is the own side and index 1 the enemy; the skin, the tap handlers and
 * `dataChanged` all rely on that order. The popup keeps no data of its own and builds the pairs
 * again whenever the battle changes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { sequence } from "@/core/utils/lists";
import { column, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { escapeMarkup } from "@/engine/text/markup";
import { BEST_FIGHTER, type Formation, type FormationFighter } from "@/guild/formation/protocol";
import { STREAK_PERCENT } from "@/guild/formation/rules";
import { PLACES, SQUADS } from "@/guild/formation/stands";
import { powerText } from "@/social/people/powerText";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, hint, ONE_LINE, rowPlate, spacing, valueText } from "@/widgets/theme";

/**
 * Just the fields a row reads. Whether the fighter still stands is settled before, in `pairsOf`.
 */
type Fighter = Pick<FormationFighter, "uid" | "name" | "cap" | "ms" | "wv">;

/**
 * A side is left out when nobody stands on that place. `pairsOf` drops pairs in which both are
 * missing, so a row has at least one fighter.
 */
export interface FighterPair {
  own?: Fighter;
  enemy?: Fighter;
}

const pairSkin = skin("FamilyWarBattleInfoItem", () => {
  const half = () => {
    const nameTxt = valueText({ ...ONE_LINE, maxWidth: 150 });
    const capTxt = caption(ONE_LINE);
    const mvpImg = hint("lxw_mvp", { textColor: colors.textGold, bold: true });
    const streakTxt = hint("", { ...ONE_LINE, textColor: colors.warning });
    const view = column({ flex: 1, gap: 0, align: "center" }, row({ gap: 2 }, nameTxt, mvpImg), capTxt, streakTxt);
    return { view, nameTxt, capTxt, mvpImg, streakTxt };
  };
  // Own half first, enemy half second. The part arrays below inherit this order, and `side` is an
  // index into them.
  const halves = [half(), half()];
  const [own, enemy] = halves.map(({ view }) => group({ flex: 1 }, view.set({ left: 0, right: 0 })));
  return {
    root: rowPlate({ gap: spacing.sm }, own ?? group(), hint("lxw_versus", { width: 24 }), enemy ?? group()),
    parts: {
      nameTxt: halves.map(({ nameTxt }) => nameTxt),
      capTxt: halves.map(({ capTxt }) => capTxt),
      mvpImg: halves.map(({ mvpImg }) => mvpImg),
      streakTxt: halves.map(({ streakTxt }) => streakTxt),
    },
  };
});

/** Who stands against whom. A tap on a name tells who that is. */
export class FamilyWarBattleInfoItem extends BaseItemRenderer<FighterPair, PartsOf<typeof pairSkin>> {
  constructor() {
    super(pairSkin);
  }

  protected override initEvent(): void {
    for (const [side, nameTxt] of this.parts.nameTxt.entries()) {
      // The fighter is looked up at the time of the tap, not when the handler is set, so the tap
      // fits the pair the row shows by then. An empty side does nothing.
      this.onTap(nameTxt, () => {
        const fighter = side === 0 ? this.data?.own : this.data?.enemy;
        if (fighter) App.chat.showPlayerInfoByUid(fighter.uid);
      });
    }
  }

  protected override dataChanged({ own, enemy }: FighterPair): void {
    for (const [side, fighter] of [own, enemy].entries()) this.showFighter(side, fighter);
  }

  private showFighter(side: number, fighter: Fighter | undefined): void {
    const { nameTxt, capTxt, mvpImg, streakTxt } = this.parts;
    // Comes first because it also clears an empty side. For a fighter it turns all three on, and
    // the lines further down then hide the mark and the streak again where they do not apply.
    for (const part of [capTxt, mvpImg, streakTxt]) part[side]?.set({ visible: fighter !== undefined });
    if (!fighter) {
      // The name label stays visible and carries the text for an empty place.
      nameTxt[side]?.set({ richText: Language.getString("rank10") });
      return;
    }
    const { uid, name, cap, ms, wv } = fighter;
    const color = uid === App.playerVo.uid ? Color.H : Color.B;
    // The label reads markup, so the name is escaped; a `<` in it would otherwise be taken for a
    // tag. The player's own name gets a colour of its own.
    nameTxt[side]?.set({ richText: `<font color=${color}>${escapeMarkup(name)}</font>` });
    capTxt[side]?.set({ text: powerText(cap) });
    mvpImg[side]?.set({ visible: ms === BEST_FIGHTER });
    // Hidden without wins in a row. The text takes the number of wins and the percentage that
    // grows with it: three wins give 3 and three times STREAK_PERCENT.
    streakTxt[side]?.set({
      visible: wv > 0,
      richText: Language.getString("familybattle32", wv, STREAK_PERCENT * wv),
    });
  }
}

/** Those who stand on the same places of both sides. */
export function pairsOf({ tp = [] }: Formation): FighterPair[] {
  const standing = (side: number, squad: number, place: number) => {
    // `tp` is read by side, squad and place. Any level may be missing, and a fighter with no
    // health left counts as an empty place.
    const fighter = tp[side]?.[squad]?.[place];
    return fighter && fighter.lefthp > 0 ? fighter : undefined;
  };
  // Goes squad by squad and place by place, so the rows keep the order of the formation. If the
  // own fighter on place 2 lives and the enemy there has fallen, the pair stays with `enemy`
  // undefined; if both have fallen, the row vanishes.
  return SQUADS.flatMap((squad) =>
    sequence(PLACES).map((place) => ({ own: standing(0, squad, place), enemy: standing(1, squad, place) })),
  ).filter(({ own, enemy }) => own || enemy);
}

const popSkin = skin("FamilyWarBattleInfoPop", () => {
  const pairs = list({ renderer: FamilyWarBattleInfoItem, gap: spacing.xs });
  const frameGroup = popGroup("guild_war_fighters", scroller({ height: 560 }, pairs));
  return { root: frameGroup, parts: { frameGroup, pairs } };
});

/** All fighters of the battle, face to face. */
export class FamilyWarBattleInfoPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("FamilyWarBattleInfoPop", popSkin);
  }

  protected override initData(): void {
    // The event only tells of later changes, so `updateView` is also called once below for what is
    // known already.
    this.refreshOn([GEvent.FAMILY_WAR_BATTLE], this.updateView);
    // Leaving the scene in any direction closes the popup.
    this.addGevent(QVEvent.SCENE_SWITCH, () => this.dispose());
    this.updateView();
  }

  private updateView(): void {
    this.parts.pairs.items = pairsOf(App.familywar.battleInfo);
  }
}
