/*
 * Lays out the page of the demon hunt, from the row of buttons down to the main button. Texts and
 * pictures that depend on the guild start empty, and the view fills them through `parts`. The
 * guide to signing up and the squads take turns in the middle of the page, as the view switches
 * their visibility.
 */
import { column, group, image, list, row, scroller, skin, spacer, timeline, track } from "@/engine";
import { FamilyWarItem } from "@/guild/formation/views/FamilyWarItem";
import { squadHint } from "@/guild/formation/views/squadHint";
import { messageBox } from "@/guild/town/views/messageBox";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import {
  bodyText,
  caption,
  glassPanel,
  heading,
  hint,
  ONE_LINE,
  page,
  plusButton,
  sectionHeading,
  smallButton,
  smallPrimaryButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import { MOST_MESSAGE_LENGTH } from "../rules";

const BADGE = 72;
/**
 * Milliseconds for the way up and the way down; one round of the hint takes 600.
 */
const HINT_MS = { up: 300, down: 300 };

export const killDevilSkin = skin("FamilyKillDevilView", () => {
  // One width for the five buttons, so that the top row is even whatever the length of the texts.
  const button = (key: string) => smallButton(key, { width: 94 });
  const boxBtn = button("fkd_7");
  const killBtn = button("fkd_kills");
  const rankBtn = button("lxw_ranks");
  const skillBtn = button("fkd_skill");
  const helpBtn = button("lxw_help");

  const badgeImg = image("", { width: BADGE, height: BADGE });
  const nameTxt = heading({ textAlign: "left", maxWidth: 180 });
  const capTxt = caption({ ...ONE_LINE, textAlign: "left" });
  // Yields a frame, an input and a mask. The view shows the mask to whoever may not write, and a
  // tap on it opens the message for reading.
  const message = messageBox("fkd_2", MOST_MESSAGE_LENGTH, BADGE);
  const sendBtn = smallPrimaryButton("fkd_send");
  const headGroup = glassPanel(
    { padding: spacing.sm },
    row({ gap: spacing.sm }, badgeImg, column({ width: 150, gap: 2 }, nameTxt, capTxt), message.box, sendBtn),
  );

  // Visible until the guild has signed up; then `battleGroup` takes its place.
  const signGroup = column(
    { gap: spacing.sm },
    scroller({ height: 330 }, howTo("guild_devil")),
    hint("fkd_10", { textAlign: "center" }),
  );
  const squads = list({ renderer: FamilyWarItem, horizontal: true, gap: spacing.sm });
  // Points out the squad in which the player waits for a place. The view sets its x, while the
  // timeline below moves only its y, so the two do not disturb each other.
  const hintGroup = squadHint("fkd_32");
  const squadBtn = smallButton("familybattle03");
  // A plain group, so that the hint can lie over the squads. It starts hidden, or both middle
  // areas would show until the first update.
  const battleGroup = group({ height: 300, visible: false }, squads, hintGroup);

  const itemGroup = rewardStrip({ size: 66 });
  // Has no end yet; the view sets it together with the text for the current step.
  const timeTxt = countdown(undefined, { ...ONE_LINE, textAlign: "center", size: textSizes.body });
  const countTxt = bodyText(ONE_LINE);
  const addBtn = plusButton();
  // Count and plus button form a row of their own, so that the view can hide both at once.
  const countGroup = row({ gap: spacing.sm, justify: "center" }, countTxt, addBtn);
  const mainBtn = effectButton("fkd_sign", { alignSelf: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      row({ gap: spacing.xs, justify: "center" }, boxBtn, killBtn, rankBtn, skillBtn, helpBtn),
      headGroup,
      signGroup,
      battleGroup,
      spacer(),
      sectionHeading("public107"),
      itemGroup,
      timeTxt,
      row({ gap: spacing.lg, justify: "center" }, squadBtn, countGroup),
      mainBtn,
    ),
    parts: {
      boxBtn,
      killBtn,
      rankBtn,
      skillBtn,
      helpBtn,
      squadBtn,
      mainBtn,
      addBtn,
      sendBtn,
      msgInput: message.input,
      msgMask: message.mask,
      badgeImg,
      nameTxt,
      capTxt,
      signGroup,
      battleGroup,
      squads,
      hintGroup,
      itemGroup,
      timeTxt,
      countGroup,
      countTxt,
      hint_mc: timeline(
        track(hintGroup, (tween) => tween.set({ y: -14 }).to({ y: -22 }, HINT_MS.up).to({ y: -14 }, HINT_MS.down)),
      ),
    },
  };
});
