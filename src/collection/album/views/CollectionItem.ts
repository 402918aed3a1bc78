/*
 * Draws the banner of one series and leads from it to the cards, the world's skill or the world
 * itself. The handlers are set once in `initEvent` but read `this.data` at the moment of a tap, so
 * they follow the row when its series changes. `dataChanged` computes the texts anew from the
 * shared models, and the events in `refreshOn` say when those may be out of date. A series without
 * a registered world keeps its banner and loses the two ways to that world.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { column, group, type PartsOf, row, skin, spacer } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, outlinedText, redDot, smallPrimaryButton, spacing, textSizes } from "@/widgets/theme";
import { albumArt, SERIES_BANNER } from "../albumArt";
import { albumEvents, shownCards } from "../albumOwners";
import type { AlbumType } from "../albumRows";
import { albumWorlds } from "../albumWorlds";
import { albumRanksDot, allRanksDot, collectionChecks } from "../redPoints";
import { seriesChance } from "../seriesChance";

const SKILL = 64;

const itemSkin = skin("CollectionItem", () => {
  const seriesImg = iconView(SERIES_BANNER);
  const nameImg = iconView({ width: 170, height: 52 });
  const countLab = heading({ size: textSizes.large });
  const chanceLab = outlinedText({ size: textSizes.body, wordWrap: false });
  const skillImg = iconView({ width: SKILL, height: SKILL });
  const upBtn = smallPrimaryButton("collection_world");
  const redImg = redDot({ right: 6, top: 6 });
  const words = column(
    { left: 22, right: 22, top: 18, bottom: 16, gap: spacing.xs, align: "start" },
    row({ gap: spacing.md }, nameImg, countLab),
    chanceLab,
    spacer(),
    row({ gap: spacing.md }, skillImg, upBtn),
  );
  return {
    root: group({ ...SERIES_BANNER, touchThrough: false }, seriesImg, words, redImg),
    parts: { seriesImg, nameImg, countLab, chanceLab, skillImg, upBtn, redImg },
  };
});

/** A series of the album: how many of its cards the player owns, and the ways to them and to its world. */
export class CollectionItem extends BaseItemRenderer<AlbumType, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    const { seriesImg, skillImg, upBtn, redImg } = this.parts;
    // The series are numbered from 1, so this test stops only a row that has no data yet.
    this.onTap(seriesImg, () => this.data && SwitchHelps.openCollection(this.data));
    // The row acts as the button while the picture takes the touch, which leaves the skill and the
    // world button their own taps.
    actAsButton(this, { touched: seriesImg });
    this.onTap(skillImg, () => this.world?.showSkill());
    this.onTap(upBtn, () => this.world?.open());
    // The attribute event is added for the chance in the text, which comes from the player's
    // attributes and not from the cards.
    this.refreshOn([...albumEvents(), GEvent.PLAYER_ATTR_UPDATE]);
    // The two lists match the two halves of `hasNews`: card growth and ranks. The rank events
    // cover all four series, so the list stays right if the row gets another one.
    bindRedPoint(redImg, () => this.data !== undefined && hasNews(this.data), [
      ...albumEvents(),
      ...allRanksDot.events,
    ]);
    bindRedPoint(upBtn, () => this.world?.redDot.check() ?? false, this.world?.redDot.events ?? []);
  }

  protected override initData(): void {
    // The row's index goes along, so the entrance can differ from row to row.
    TweenPlugin.showListItemTween(this, this.itemIndex);
  }

  /**
   * Undefined without data, and for a series such as the beasts that has no world registered.
   */
  private get world() {
    return this.data && albumWorlds.find(this.data);
  }

  protected override dataChanged(type: AlbumType): void {
    const { seriesImg, nameImg, countLab, chanceLab, skillImg, upBtn } = this.parts;
    const active = App.collection.getActiveNum(type);
    seriesImg.source = albumArt.getColltSeriesIcon(type);
    nameImg.source = albumArt.getCollNameIcon(type);
    // With 3 cards owned and 12 shown this reads "3/12". A secret card joins the total once it is
    // owned or its goods are held, so an unseen one doesn't give itself away.
    countLab.text = `${active}/${shownCards(type).length}`;
    // The chance is named only from the first owned card on; before that the text says that the
    // series is empty.
    chanceLab.text =
      active > 0
        ? Language.getString(`collection_chance_${type}`, seriesChance(type))
        : Language.getString("collection_empty");
    // The skill needs both an owned card and a world, while the button below needs only the world,
    // whose `open` answers a player without cards.
    skillImg.set({ source: albumArt.getColltSeriesSkillIcon(type), visible: active > 0 && this.world !== undefined });
    upBtn.visible = this.world !== undefined;
  }
}

/** A card can grow, or its ranks have something to claim: both behind the picture of the series. */
const hasNews = (type: AlbumType): boolean =>
  collectionChecks.checkCollectionTypeRp(type) || albumRanksDot(type).check();
