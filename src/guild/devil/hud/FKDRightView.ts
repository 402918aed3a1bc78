/*
 * Lists the fighters of the camp in a scrolling panel over the map. `FKDRightView` hands the
 * model's fighters to the list, and each `FkdBattleInfoItem` fills its row from one `CampFighter`.
 * News of the camp makes the view read the whole list again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { FighterState } from "@/guild/formation/protocol";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, glassPanel, hint, ONE_LINE, spacing, textSizes } from "@/widgets/theme";
import type { CampFighter } from "../protocol";

/**
 * The outer width of the panel. Rows take 16 less, 190, to leave room for the padding.
 */
const WIDTH = 206;
const STATE_SIZE = 24;
/**
 * The height of the visible part; further rows are reached by scrolling.
 */
const FOUR_ROWS = 160;
/** So that both figures fit beside the state. */
const FIGURE = { ...ONE_LINE, size: textSizes.tiny, maxWidth: 66 };

const rowSkin = skin("FkdBattleInfoItem", () => {
  const rankTxt = hint("", { ...ONE_LINE, width: 22 });
  const nameTxt = caption({ ...ONE_LINE, textAlign: "left", maxWidth: 94 });
  const damageTxt = hint("", FIGURE);
  const capTxt = hint("", FIGURE);
  const stateImg = image("", { width: STATE_SIZE, height: STATE_SIZE });
  return {
    root: row(
      { gap: spacing.xs, width: WIDTH - 16 },
      rankTxt,
      column({ flex: 1, gap: 0 }, row(nameTxt), row({ gap: spacing.xs }, damageTxt, capTxt)),
      stateImg,
    ),
    parts: { rankTxt, nameTxt, damageTxt, capTxt, stateImg },
  };
});

/** A member: what he has done, and whether he fights, lies on the ground or waits. */
export class FkdBattleInfoItem extends BaseItemRenderer<CampFighter, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  /**
   * The defaults cover fields that a message leaves out, although the type requires them: missing
   * damage or power counts as 0, a missing state as waiting.
   */
  protected override dataChanged({ uid, r, c = 0, d = 0, n, s = FighterState.Waits }: CampFighter): void {
    const { rankTxt, nameTxt, damageTxt, capTxt, stateImg } = this.parts;
    rankTxt.text = String(r);
    // With `||` an empty name gets the substitute text too, which `??` would let through. The
    // player's own row stands out in gold.
    nameTxt.set({
      text: n || Language.getString("rank10"),
      textColor: uid === App.playerVo.uid ? colors.textGold : colors.text,
    });
    damageTxt.text = Language.getString("fkd_damage", StringUtil.formatNumber_4(d));
    capTxt.text = Language.getString("fkd_power", StringUtil.formatNumber_4(c));
    // The number of the state is part of the picture's name, so a new `FighterState` needs a
    // picture in the sheet. Waiting has none and clears the source, since a row may have shown
    // another member before.
    stateImg.source = s === FighterState.Waits ? "" : `familykilldevilmap_json.fkdm_s_${s}_png`;
  }
}

const rightSkin = skin("FKDRightView", () => {
  const fighters = list({ renderer: FkdBattleInfoItem, gap: spacing.xs });
  return {
    root: glassPanel(
      { right: 6, top: 288, width: WIDTH, padding: spacing.sm, touchThrough: false },
      hint("fkd_fighters", { ...ONE_LINE, textColor: colors.textGold }),
      scroller({ height: FOUR_ROWS }, fighters),
    ),
    parts: { fighters },
  };
});

/** At the right edge of the camp, between the demon and the squads: what each member has done. */
export class FKDRightView extends BaseUI<PartsOf<typeof rightSkin>> {
  constructor() {
    super("FKDRightView", rightSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  protected override initData(): void {
    // The operation that comes with the event is not looked at: any news of the camp rebuilds the
    // list.
    this.refreshOn([GEvent.FAMILY_KILL_DEVIL_ENTER], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // The copy keeps the list apart from the model's own array. Before any details have come the
    // list is empty.
    this.parts.fighters.items = [...(App.fkd.battleDetialInfo.fighters ?? [])];
  }
}
