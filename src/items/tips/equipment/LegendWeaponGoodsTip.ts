/*
 * Shows a legend weapon with its figure, power, attributes and skills, dressed as a goods tip.
 * preData gets the weapon data from legendWeaponSlot, for the local player or for the uid among
 * the parameters, and maps the weapon's index to the goods that lends the tip its head, quality
 * and source. It also stores the jump that the button follows. The texts become rows, and those
 * without content are dropped.
 */
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import type { TipParams } from "@/widgets/items/TipsManager";
import { readOn } from "@/widgets/lists/readOn";
import { secondaryButton } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { figureStand } from "../blocks/figureStand";
import { type CornerArt, TipHead } from "../blocks/TipHead";
import { legendWeaponGoods } from "../routes";
import { type DescriptionRow, GoodsAttributeRenderer } from "../rows/GoodsAttributeRenderer";
import { tipWindow } from "../tipPieces";
import { legendWeaponSlot } from "../tipSlots";

const LOWER: CornerArt = ["equip_icon9_png"];
const HIGHER: CornerArt = ["equip_icon10_png", "equip_icon10_r_png"];
/**
 * Qualities 9 and 10 share one corner and 11 and 12 the next, so the art does not follow the
 * quality number one to one.
 */
const CORNERS: Record<number, CornerArt> = {
  9: LOWER,
  10: LOWER,
  11: HIGHER,
  12: HIGHER,
  99: ["equip_icon11_png", "equip_icon11_r_png"],
};

/** Leaves room above the point of the blade, as the tip clips what it scrolls. */
const BLADE_SCALE = 0.68;

const legendWeaponTipSkin = skin("LegendWeaponGoodsTip", () => {
  const head = new TipHead();
  const { root: stand, figure } = figureStand();
  figure.scale = BLADE_SCALE;
  const rows = list({ renderer: GoodsAttributeRenderer, gap: 14 });
  const goBtn = secondaryButton("103");
  const { root, closeBtn } = tipWindow(head, readOn(scroller({ maxHeight: 600 }, column(stand, rows))), goBtn);
  return { root, parts: { head, figure, rows, goBtn, closeBtn } };
});

/** The tip of the player's legend weapon or of another's, shown as the goods that stands for its appearance. */
export class LegendWeaponGoodsTip extends PopUI<PartsOf<typeof legendWeaponTipSkin>> {
  /**
   * Set by preData and read when the button is tapped, so the jump belongs to the weapon shown
   * last.
   */
  private jumpId: number | undefined;

  constructor() {
    super("LegendWeaponGoodsTip", legendWeaponTipSkin);
  }

  /**
   * Of the tip parameters only the fourth, the uid, matters here; a missing or zero uid means the
   * local player.
   */
  override preData(...[, , , uid]: TipParams): void {
    const weapons = legendWeaponSlot.get();
    // While the slot is empty there is nothing to describe, and the tip is left as it is.
    if (!weapons) return;
    // An unknown player gets an empty record instead of undefined. Undefined would mean the local
    // player, whose weapon would then appear under another's tip.
    const playerInfo = uid ? (weapons.recordOf(uid) ?? {}) : undefined;
    // The index counts from 1, and 0 or a missing index falls back to 1. So index 3 takes the
    // goods at array position 2, and an empty record takes the first.
    const index = (playerInfo ? playerInfo.index : weapons.getWeaponAvatarIndex()) || 1;
    const name = playerInfo ? playerInfo.name : weapons.getWeaponName();
    const goods = new GoodsInfo(legendWeaponGoods()[index - 1]);
    const { model, power, godForce, attrs, skills } = weapons.describe(playerInfo);

    const { head, figure, rows } = this.parts;
    this.jumpId = goods.templateInfo?.fucjumpid;
    // Runs before the kind and the name are written, so nothing that it sets can replace them.
    head.showGoods(goods);
    head.showPower(power);
    head.decorate(goods.quality, CORNERS[goods.quality]);
    const kind = Language.getString("legendweapon26");
    // On one line, as the head has no room for a fourth.
    head.kind = godForce > 0 ? `${kind}　${Language.getString("tip_god_force", godForce)}` : kind;
    // Players name their weapons, so the name is no markup.
    if (name) head.parts.nameTxt.text = name;
    figure.updatePart(model, AvatarConsts.PART_WEAPON);
    // paragraph turns missing text into an empty string, and the filter then removes that row.
    // Without the filter a weapon with no skills would show a bare title.
    rows.items = [
      paragraph("legendweapon20", attrs.join("\n")),
      paragraph("legendweapon7", skills.join("\n")),
      paragraph("public162", goods.templateInfo?.desc),
      paragraph("output01", goods.templateInfo?.outsrc),
    ].filter(({ content }) => content);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.closeBtn, this.__closeBtnHandler);
    this.onTap(this.parts.goBtn, () => {
      // The tip closes before the jump; jumpId is a plain field and can still be read afterwards.
      this.dispose();
      TaskHelp.skip(this.jumpId);
    });
    this.addGevent(GEvent.CLOSE_TIPSPP, this.dispose);
  }
}

/**
 * The default covers undefined, as for goods without a template, and gives the caller's filter an
 * empty string to test.
 */
function paragraph(titleKey: string, content = ""): DescriptionRow {
  return { title: Language.getString(titleKey), content };
}
