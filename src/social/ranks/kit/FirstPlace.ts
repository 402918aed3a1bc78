import { App } from "@/core/App";
import { chargeGateSlot } from "@/core/player/charging";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";

import { Component, column, group, image, type PartsOf, row, skin } from "@/engine";
import { random } from "@/engine/time/random";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { builder } from "@/widgets/builder";
import { isPictureName } from "@/widgets/frame/isPictureName";
import { titleView } from "@/widgets/names/BaseAppellView";
import { vipBadge } from "@/widgets/names/BaseVipView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { banner, glow, heading, ONE_LINE, outlinedText, pedestal, spacing } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import type { PersonCard } from "../../people/PersonCard";
import type { RankVO } from "../RankVO";
import { placeTexts } from "./placeTexts";

const STAGE = { width: 360, height: 370 } as const;
const FEET = 276;
/** The room over the head: the tallest titles fill it, and lower ones keep clear of ears and halos. */
const TITLE_ROOM = 71;
const FIGURE = { x: STAGE.width / 2, y: FEET, scaleX: 0.75, scaleY: 0.75, includeInLayout: false } as const;
/** On a mount one is taller. */
const RIDER_SCALE = 0.58;
/** How far two who share the place stand from its middle. */
const APART = 74;
const LIGHT = { x: STAGE.width / 2, y: FEET - 110, includeInLayout: false } as const;
const COMPANION = { y: FEET - 16, scaleX: 0.42, scaleY: 0.42, includeInLayout: false, visible: false } as const;
const COMPANION_X = [306, 62];
/** Beside the name: further up there are wings, companions and buttons. */
const BUBBLE = { x: 290, y: 273, includeInLayout: false } as const;
const BUBBLE_WIDTH = 142;
/** The longest names get smaller rather than reach under the bubble, with or without a badge before them. */
const NAME_WIDTH = 2 * (BUBBLE.x - STAGE.width / 2);
const BADGE_WIDTH = 88;

const firstPlaceSkin = skin("FirstPlace", () => {
  const figure = new FigureView().set(FIGURE);
  const partner = new FigureView().set({ ...FIGURE, x: FIGURE.x + APART, visible: false });
  const light = new BonesDisplay().set(LIGHT);
  const companions = COMPANION_X.map((x) => new FigureView().set({ ...COMPANION, x }));
  const apellView = titleView({ horizontalCenter: 0, verticalCenter: (TITLE_ROOM - STAGE.height) / 2 });
  const vipView = vipBadge();
  const badgeImg = image("", { width: 44, height: 44, visible: false });
  const nameTxt = heading({ ...ONE_LINE });
  const noteBadgeImg = image("", { width: 24, height: 24, visible: false });
  const noteTxt = outlinedText(ONE_LINE);
  const noteGroup = row({ gap: 4, justify: "center", visible: false }, noteBadgeImg, noteTxt);
  const capImg = image();
  const scoreView = new NumberView();
  const bubble = new AvatarChatView2(BUBBLE_WIDTH, "above").set(BUBBLE);
  const name = banner({ gap: spacing.sm }, badgeImg, vipView, nameTxt);
  const capTxt = heading();
  const score = row({ gap: spacing.sm, justify: "center" }, capImg, capTxt, scoreView);
  const stage = group(
    STAGE,
    glow({ horizontalCenter: 0, top: -10 }),
    light,
    pedestal({ horizontalCenter: 0, verticalCenter: FEET - STAGE.height / 2 }),
    ...companions,
    partner,
    figure,
    apellView,
    column({ left: 0, right: 0, bottom: 0, gap: 2, align: "center" }, name, noteGroup, score),
    bubble,
  );
  return {
    root: stage,
    parts: {
      figure,
      partner,
      light,
      companions,
      apellView,
      vipView,
      badgeImg,
      nameTxt,
      noteGroup,
      noteBadgeImg,
      noteTxt,
      score,
      capImg,
      capTxt,
      scoreView,
      bubble,
    },
  };
});

/** What a first place shows besides its holder. */
export interface FirstPlaceLook {
  title?: number;
  /** A picture or words before the score, and the score as the power font writes it. */
  caption?: string;
  score: string;
  /** The picture of a guild's badge. */
  badge?: string;
  /** The guild of the player who holds it, and the picture of its badge. */
  guild?: { name: string; badge: string };
  /** The bits of `HidePart`. */
  hide?: number;
  companions?: readonly string[];
  /** Who shares the place. */
  partner?: PersonCard;
  /** The named skeletal effect behind the holder. */
  light?: string;
  /** What the holder says, again whenever it changes. By default it is one of the lines that `linesKey` names. */
  speech?: string;
  linesKey?: string;
  /** False until the list is there. */
  isKnown?: boolean;
}

/** The first place of a list: figure, title, name and score. */
export class FirstPlace extends Component<PartsOf<typeof firstPlaceSkin>> {
  private uid = 0;
  private speech: string | undefined;

  constructor() {
    super(firstPlaceSkin);
    this.parts.figure.on("tap", () => App.chat.showPlayerInfoByUid(this.uid));
  }

  show(
    entry: RankVO | undefined,
    {
      title,
      caption = "",
      score,
      badge,
      guild,
      hide = HidePart.Mount,
      companions = [],
      partner,
      light,
      speech,
      linesKey,
      isKnown = true,
    }: FirstPlaceLook,
  ) {
    const { figure, apellView, vipView, badgeImg, nameTxt, capImg, capTxt, scoreView, bubble } = this.parts;
    const speaks = this.uid !== entry?.uid || this.speech !== speech;
    this.uid = entry?.uid ?? 0;
    this.speech = speech;
    figure.touchEnabled = this.uid > 0;
    this.parts.light.source = light && this.uid > 0 ? IconManager.getBonesByName(light) : "";
    if (this.uid > 0) FigureUtils.updateAvatar(entry, figure, hide);
    else FigureUtils.showNobody(figure);
    const isRider = this.uid > 0 && Boolean(entry?.m) && (hide & HidePart.Mount) === 0;
    figure.scale = isRider ? RIDER_SCALE : FIGURE.scaleX;
    figure.x = FIGURE.x - (partner ? APART : 0);
    this.parts.partner.visible = partner !== undefined;
    if (partner) FigureUtils.updateAvatar(partner, this.parts.partner, hide);
    apellView.setData(title);
    // Two names leave no room for it beside the bubble.
    vipView.visible = Boolean(!badge && !partner && entry?.svip && chargeGateSlot.get()?.isOpen());
    if (vipView.visible) vipView.setVipGrade(entry?.vip, entry?.svip);
    const { name, note } = placeTexts(entry, isKnown);
    nameTxt.set({ text: name, maxWidth: NAME_WIDTH - (vipView.visible || badge ? BADGE_WIDTH : 0) });
    this.showNote(guild ? Language.getString("family122", guild.name) : note, guild?.badge);
    badgeImg.set({ visible: badge !== undefined, source: badge });
    this.parts.score.alpha = isKnown ? 1 : 0;
    const isPicture = isPictureName(caption);
    capImg.set({ visible: isPicture, source: isPicture ? caption : undefined });
    capTxt.set({ visible: !isPicture, text: isPicture ? "" : caption });
    App.bitmapNum.getView(NumberFont.Power, score, 0, scoreView);
    scoreView.visible = score !== "";
    if (speaks) bubble.setContent(this.uid > 0 ? (speech ?? randomLine(linesKey)) : "");
    this.showCompanions(companions);
  }

  private showNote(note: string, badge: string | undefined): void {
    const { noteGroup, noteBadgeImg, noteTxt } = this.parts;
    noteGroup.visible = note !== "";
    noteTxt.text = note;
    noteBadgeImg.set({ visible: badge !== undefined, source: badge });
  }

  private showCompanions(models: readonly string[]): void {
    for (const [slot, display] of this.parts.companions.entries()) {
      const model = models[slot];
      display.visible = model !== undefined;
      if (model) display.updatePart(model, "b");
    }
  }
}

/** What a first player has to say; `key` names the lines to choose from. */
export function randomLine(key = "rank113"): string {
  const lines = Language.getString(key).split(ComConst.SPL2);
  return lines[random.int(0, lines.length - 1)] ?? "";
}

export const firstPlace = builder(FirstPlace);
