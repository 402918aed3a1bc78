/*
 * Draws one gallery in one of three guises: the player's own with a miner, whom he can set to the
 * options; an empty one, with a link to the catch page; or one where a miner of the band works,
 * who may be rescued or jeered at. The index in the list tells whose gallery it is, and vo tells
 * whether somebody works there. dataChanged derives every visibility from these two, while taps
 * send requests and wait for the list to be filled again. The swinging and rising are mere
 * decoration, apart from the data.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { column, type DisplayObject, group, image, type PartsOf, row, skin, Tween } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  bodyText,
  caption,
  linkButton,
  ONE_LINE,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { AvatarChatView2 } from "@/world/avatar/plates/AvatarChatView2";
import type { MinerPlace } from "../BlackFactoryManager";
import { BlackFactoryMsgProxy } from "../BlackFactoryMsgProxy";
import { factoryArt, GALLERY } from "../factoryArt";
import { MINER_OPTIONS, sayingOf, useOption } from "../minerOptions";
import { FACTORY_PRODUCT, FactoryTab } from "../protocol";
import { canRescue } from "../rules";

/** The miner's words hang above the options, and cover nothing. */
const BUBBLE = { x: 316, y: 0, includeInLayout: false } as const;
/**
 * There and back take 450 ms each, so one swing lasts 900 ms and ends where it began, without a
 * jump in the loop.
 */
const SWING = { from: -9, to: 9, ms: 450 };
/** What the miner has dug out floats up and away. */
const RISE = { x: 28, from: 93, middle: 34, to: 8, waitMs: 500, riseMs: 600, fadeMs: 800 };

const minerSkin = skin("BlackFactoryMinerItem", () => {
  // The anchor is the pivot of the swing. With it, the picture's corner lies at 74 - 55 = 19
  // across and 118 - 82 = 36 down; moving the anchor alone would shift the miner as well.
  const minerImg = image(factoryArt.miner, { x: 74, y: 118, anchorOffsetX: 55, anchorOffsetY: 82 });
  // Starts hidden and is shown only once its animation runs, or it would lie still in the gallery.
  const productImg = smallIcon({ goodsTid: FACTORY_PRODUCT, x: RISE.x, y: RISE.from, visible: false });
  // Kept apart from the gallery's picture, so that miner and product can be mirrored or hidden
  // while the gallery stays.
  const workGroup = group({ ...GALLERY }, minerImg, productImg);
  const mineGroup = group({ ...GALLERY }, image(factoryArt.gallery, GALLERY), workGroup);
  const head = personHead({ size: 46 });
  const nameTxt = bodyText({ ...ONE_LINE, bold: true, maxWidth: 240 });
  const masterTxt = caption({ ...ONE_LINE, maxWidth: 240 });
  const timeTxt = countdown("btf_free_in");
  const bubble = new AvatarChatView2().set(BUBBLE);
  // One button for each entry of MINER_OPTIONS, in the same order. Handlers and dataChanged find
  // the option by the button's index, so the two must stay in step.
  const options = MINER_OPTIONS.map(({ kind }) =>
    smallButton(`btf_option_${kind}`, { name: `optionBtn${kind}`, width: 62 }),
  );
  const buttonGroup = row({ gap: spacing.xs }, ...options);
  const emptyBtn = linkButton("btf_go_catch");
  const jeerBtn = smallQuietButton("btf_jeer");
  const rescueBtn = smallPrimaryButton("btf_rescue");
  const root = rowPlate(
    { gap: spacing.sm, padding: [spacing.xs, spacing.sm] },
    mineGroup,
    column(
      { flex: 1, align: "start", gap: spacing.sm },
      row({ gap: spacing.sm }, head, column({ align: "start", gap: spacing.xs }, nameTxt, masterTxt, timeTxt)),
      buttonGroup,
      emptyBtn,
      row({ gap: spacing.sm }, jeerBtn, rescueBtn),
    ),
    bubble,
  );
  return {
    root,
    parts: {
      minerImg,
      productImg,
      workGroup,
      mineGroup,
      head,
      nameTxt,
      masterTxt,
      timeTxt,
      bubble,
      options,
      buttonGroup,
      emptyBtn,
      jeerBtn,
      rescueBtn,
    },
  };
});

/** A gallery of the factory: one of the player's own two, or where a miner of the band works. */
export class BlackFactoryMinerItem extends BaseItemRenderer<MinerPlace, PartsOf<typeof minerSkin>> {
  constructor() {
    super(minerSkin);
  }

  /** Where somebody digs for the player; nothing at any other gallery. */
  get ownDig(): DisplayObject | undefined {
    // The whole gallery serves as the starting point for the icons that fly when the product is
    // collected.
    return this.selfSlave && this.data?.vo ? this.parts.mineGroup : undefined;
  }

  private get selfSlave(): boolean {
    // With slaveOwnedNum at 2, rows 0 and 1 are the player's own and row 2 is the first of the
    // others. This holds only while the list puts his galleries first.
    return this.itemIndex < App.blf.slaveOwnedNum;
  }

  protected override initEvent(): void {
    const { options, emptyBtn, jeerBtn, rescueBtn } = this.parts;
    for (const [index, button] of options.entries()) this.onTap(button, () => this.execute(index));
    // Passes on the key of the catch tab, so the link turns the page without knowing the frame.
    this.onTap(emptyBtn, () => DispatcherManager.dispatch(GEvent.TOG_CHANGE, FactoryTab.Catch));
    this.onTap(jeerBtn, () => this.data?.vo && App.blf.sendJeer(this.data.vo));
    this.onTap(rescueBtn, () => this.data?.vo && BlackFactoryMsgProxy.sendRescueMember(this.data.vo.uid));
  }

  protected override initData(): void {
    // With animations switched off the miner stands still and the product stays hidden.
    if (!App.gamesetting.tweenPlay) return;
    const { minerImg, productImg } = this.parts;
    Tween.get(minerImg, { loop: true })
      .set({ rotation: SWING.from })
      .to({ rotation: SWING.to }, SWING.ms)
      .to({ rotation: SWING.from }, SWING.ms);
    productImg.visible = true;
    // A round lasts 500 + 600 + 800 = 1900 ms: a wait, a rise from 93 to 34, then on to 8 while
    // fading out. The set at the start brings back height and opacity, which the fade has used up.
    Tween.get(productImg, { loop: true })
      .set({ y: RISE.from, alpha: 1 })
      .wait(RISE.waitMs)
      .to({ y: RISE.middle }, RISE.riseMs)
      .to({ y: RISE.to, alpha: 0 }, RISE.fadeMs);
  }

  protected override dataChanged({ vo }: MinerPlace): void {
    const { mineGroup, workGroup, head, nameTxt, masterTxt, timeTxt } = this.parts;
    const { buttonGroup, emptyBtn, options, jeerBtn, rescueBtn } = this.parts;
    // The galleries face each other in turns.
    workGroup.scaleX = this.itemIndex % 2 === 0 ? -1 : 1;
    // Mirroring turns the group over its left edge and out of the gallery. Shifting it by the full
    // width brings it back, so what was at 74 now lies 74 from the right edge.
    workGroup.x = this.itemIndex % 2 === 0 ? GALLERY.width : 0;
    mineGroup.alpha = vo ? 1 : 0.6;
    workGroup.visible = vo !== null;
    head.visible = vo !== null;
    // An empty gallery leaves the former player in the head, which the line above has hidden.
    if (vo) head.player = vo;
    nameTxt.text = vo?.name ?? Language.getString("btf_empty");
    masterTxt.visible = vo !== null && !this.selfSlave;
    masterTxt.text = Language.getString("btf_kept_by", vo?.master?.name ?? "");
    timeTxt.visible = vo !== null && this.selfSlave;
    // Only the player's own miners have a countdown; the other galleries name the master in its
    // stead, and get no end second.
    timeTxt.endSecond = timeTxt.visible ? vo?.grasp_time : undefined;
    buttonGroup.visible = vo !== null && this.selfSlave;
    emptyBtn.visible = vo === null;
    // canRescue still has a say at the band's galleries: it refuses the player himself and anybody
    // whom he keeps.
    rescueBtn.visible = jeerBtn.visible = vo !== null && !this.selfSlave && canRescue(vo);
    for (const [index, button] of options.entries()) {
      const { isUsed } = MINER_OPTIONS[index] ?? {};
      // An option without isUsed can be chosen at any time and never has a dot. One with isUsed is
      // enabled and dotted until this miner has used it, then disabled without a dot.
      const isFresh = vo !== null && isUsed !== undefined && !isUsed(vo);
      button.enabled = isUsed === undefined || isFresh;
      showRedPoint(button, isFresh);
    }
  }

  private execute(index: number): void {
    const option = MINER_OPTIONS[index];
    const miner = this.data?.vo;
    // An empty gallery ends here, before the click is heard or anything is sent.
    if (!option || !miner) return;
    App.sound.playEff(SoundIds.click_2);
    // The words are handed over as a callback, so useOption decides whether and when the miner
    // speaks.
    useOption(option, miner, () => this.parts.bubble.setContent(sayingOf(option)));
  }
}
