/*
 * Shows the artifacts of one slot: a list of cards below, and above it the selected companion with
 * its pieces, power and suit skill. The list's selection is the one source of the current card, so
 * the list has to be filled before anything is drawn. A new slot refills the list and goes through
 * `turnToCard`, which redraws and lets the pieces pop in; a tap on another card does the same
 * without refilling. Data events take `__updateHandler`, which relists and redraws with no
 * animation.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { litText } from "@/advance/shared/suitText";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { COVER, column, FILL, group, image, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popInSides } from "@/widgets/effects/popInSides";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { relist } from "@/widgets/rows/relist";
import {
  bodyText,
  caption,
  footer,
  heading,
  insetPanel,
  page,
  primaryButton,
  roundButton,
  spacing,
  stamp,
  textSizes,
} from "@/widgets/theme";
import { skgmPicture, slotScenery } from "../../frame/shikigamiPictures";
import { SeekingPageView } from "../../frame/views/SeekingPageView";
import { GOD_WARE_SWITCH } from "../../godware/protocol";
import { piecesOf } from "../../growth/state/ArtifactState";
import { SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { ARTIFACT_EVENTS, artifactCards, artifactChecks } from "../redPoints";
import { ArtifactPieceItem } from "./ArtifactPieceItem";
import { ShikigamGodItem } from "./ShikigamGodItem";
import { SkgmTreasureFightView } from "./SkgmTreasureFightView";

/**
 * Adds the key to the types of `StaticData` only; no value is set here.
 */
declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The rebirth from which one tap raises all pieces of an artifact. */
    SKGM_GOD_EQUIP_AUTO: number;
  }
}

/**
 * The places follow the order of `piecesOf`: the first piece goes upper left, the second upper
 * right, then the lower two. One item is built per place, so a further piece would need an entry
 * here to be seen.
 */
const PIECE_PLACES = [
  { left: 0, verticalCenter: -100 },
  { right: 0, verticalCenter: -100 },
  { left: 0, verticalCenter: 20 },
  { right: 0, verticalCenter: 20 },
];
const CARDS_HEIGHT = 150;
const BETWEEN_PIECES = 0.86;

const treasureViewSkin = skin("ShikigamiTreasureView", () => {
  const bgImg = image(COVER);
  const outFightView = new SkgmTreasureFightView();
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 0, zoom: BETWEEN_PIECES });
  const pieceItems = PIECE_PLACES.map((place) => new ArtifactPieceItem().set(place));
  const power = centredPower({ horizontalCenter: 0, bottom: -18 });
  const godWareBtn = roundButton(skgmPicture("skgm_godware"), "godware_title", { right: 0, bottom: 0 });
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: 0 }),
    figure,
    nameLab,
    ...pieceItems,
    power,
    godWareBtn,
  );
  const skillIcon = iconView({ width: 62, height: 62 });
  const skillNameLab = heading();
  const skillLab = bodyText();
  const skillGroup = insetPanel(
    row({ gap: spacing.md }, skillIcon, column({ flex: 1, gap: spacing.xs }, skillNameLab, skillLab)),
  );
  const autoBtn = primaryButton("athena_25");
  const maxLab = stamp("public014", "jade");
  // The list draws its cards as `ShikigamGodItem`, which brings its own red dots; this view only
  // hands over the rows.
  const cardList = list({ renderer: ShikigamGodItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const emptyTxt = caption("shikigami_artifact_none", { textAlign: "center" });
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        outFightView,
        stage,
        skillGroup,
        footer({ height: 56 }, autoBtn, maxLab),
        scroller({ height: CARDS_HEIGHT }, cardList),
        emptyTxt,
      ),
    ),
    parts: {
      bgImg,
      outFightView,
      stage,
      nameLab,
      figure,
      pieceItems,
      power,
      godWareBtn,
      skillGroup,
      skillIcon,
      skillNameLab,
      skillLab,
      autoBtn,
      maxLab,
      cardList,
      emptyTxt,
    },
  };
});

/** The artifacts: a companion amid the pieces that belong to it. */
export class ShikigamiTreasureView extends SeekingPageView<PartsOf<typeof treasureViewSkin>> {
  constructor() {
    super("ShikigamiTreasureView", treasureViewSkin);
  }

  /**
   * Undefined when the slot has no card to list, which `updateView` answers with the empty text.
   */
  private get currTemp(): UpgradeTemp | undefined {
    return this.parts.cardList.selectedItem;
  }

  protected override initEvent(): void {
    super.initEvent();
    const { figure, cardList, autoBtn, godWareBtn } = this.parts;
    this.onTap(figure, () => figure.showOff());
    this.addEnginEvent(cardList, "change", this.turnToCard);
    this.onTap(autoBtn, this.__autoBtnHandler);
    // The slot is read when the button is tapped, not when the listener is made, so the god wares
    // open at the slot then on view.
    this.onTap(godWareBtn, () => SwitchHelps.openGodWare(this.selectSubType));
    // The god wares' own event is needed too, because this page shows their red dot and their
    // power.
    this.refreshOn([...ARTIFACT_EVENTS, "GODWARE_INFOUPDATE"], this.__updateHandler);
  }

  protected override hasRedPoint(slot: number): boolean {
    return artifactChecks.checkSKMTopItemRed3(slot);
  }

  /**
   * The order matters: `turnToCard` draws whatever the list has selected, so drawing first would
   * show a card of the slot just left.
   */
  protected override slotChanged(): void {
    this.updateShikigamiList();
    this.turnToCard();
  }

  /** A hidden companion comes to light with the first piece, which may drop while the page is open. */
  private __updateHandler(): void {
    // The list is renewed before the redraw, which reads its selection. `updateView` is called
    // instead of `turnToCard`, or each change of goods would make the pieces pop in again.
    relist(this.parts.cardList, artifactCards(this.selectSubType));
    this.updateView();
  }

  /** The pieces take their places one after another. */
  private turnToCard(): void {
    // The pieces get their new contents first, so that those moving in already belong to the
    // selected card.
    this.updateView();
    popInSides(this.parts.pieceItems);
  }

  /**
   * Draws what depends on the slot alone, then hands over to `showCard` if a card is selected. It
   * is safe to repeat, as it reads the state and sends nothing.
   */
  protected override updateView(): void {
    const { bgImg, stage, skillGroup, emptyTxt, godWareBtn } = this.parts;
    const card = this.currTemp;
    bgImg.source = slotScenery(this.selectSubType);
    // Stage and skill panel give way to the empty text together, so exactly one of the two sides
    // is on view.
    stage.visible = skillGroup.visible = card !== undefined;
    emptyTxt.visible = card === undefined;
    // The button depends on the switch of the god wares and not on the card, but it sits on the
    // stage and so disappears with it when the slot is empty.
    godWareBtn.visible = isopen(GOD_WARE_SWITCH, false);
    showRedPoint(godWareBtn, RedPointUtils.checkGodWareRed());
    if (card) this.showCard(card);
  }

  /**
   * A new slot starts at its first card; an index kept from the slot before could point at an
   * unrelated card or past the end.
   */
  private updateShikigamiList(): void {
    this.parts.cardList.set({ items: artifactCards(this.selectSubType), selectedIndex: 0 });
  }

  /**
   * Fills the parts for one card. `pieces` is fetched once and serves both the items and the
   * stamp, so the two speak of the same rows.
   */
  private showCard(card: UpgradeTemp): void {
    const { nameLab, figure, pieceItems, power, autoBtn, maxLab } = this.parts;
    const pieces = piecesOf(card.sonType);
    nameLab.set({ text: card.name ?? "", quality: App.shikigami.getLegendSkgmQua(card) });
    figure.showCard(card);
    power.update(App.shikigami.getGodWareCapBySub(card.sonType));
    // The loop runs over the items and not the pieces, so that leftover items are cleared: with
    // three pieces the fourth item gets undefined and hides.
    for (const [index, item] of pieceItems.entries()) item.show(pieces[index]);
    const isRed = artifactChecks.checkSKMCardRed2(card.sonType);
    // Two conditions meet here: some piece can be raised, and the player's rebirth has reached the
    // threshold. Below it, pieces are raised one at a time through their own pop-ups.
    autoBtn.visible = isRed && App.player.revolveLifeInfo.grade >= StaticData.SKGM_GOD_EQUIP_AUTO;
    showRedPoint(autoBtn, isRed);
    // The stamp waits for the last piece; one that can still grow keeps it hidden.
    maxLab.visible = pieces.every((piece) => App.shikigami.isPieceGrown(piece));
    this.updateSkillView(card);
  }

  /** The skill of the suit's last effect; grey until the suit has it. */
  private updateSkillView(card: UpgradeTemp): void {
    const { skillIcon, skillNameLab, skillLab } = this.parts;
    const suit = App.shikigami.getArtifactSonByGodSon(card.sonType);
    // Two lookups are needed: the first, without a grade, tells the suit's highest grade, and the
    // second fetches the row of that grade, which carries the skill shown.
    const maxgrade = rowOf(SkgmType.ArtifactSuit, suit)?.maxgrade ?? 0;
    const top = rowOf(SkgmType.ArtifactSuit, suit, maxgrade);
    // The template's id is one above the row's `skillid`: a row with 500 leads to skill 501. A
    // missing or zero `skillid` means no skill.
    const skill = top?.skillid ? TemplateManager.getSkillTempById(top.skillid + 1) : undefined;
    if (!skill) return;
    // The panel describes the top grade whatever the suit has reached. With a `maxgrade` of 3,
    // grade 2 still shows the skill darkened, and grade 3 lights both icon and text.
    const isActive = App.shikigami.getSuitBygrade(suit) >= maxgrade;
    skillIcon.set({
      source: IconManager.getSkillIconByIcon(skill.icon ?? 0),
      filters: isActive ? [] : [UIFilter.getDarkFilter()],
    });
    skillNameLab.text = skill.name;
    skillLab.richText = litText(skill.desc ?? "", isActive);
  }

  private __autoBtnHandler(): void {
    // With no card selected the lookup falls back to number 0 instead of failing.
    for (const { sonType } of piecesOf(this.currTemp?.sonType ?? 0)) {
      // Each piece is checked by itself and gets its own request, so pieces that cannot be raised
      // are passed over without holding up the others.
      if (artifactChecks.checkSkgmGodWeaponUpgRed(sonType)) ShikigamiMsgProxy.upstepArti(sonType);
    }
  }
}
