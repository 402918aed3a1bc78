/*
 * Lays out the settings window from top to bottom: the player's identity, the rename view, sound,
 * display quality, automatic play and a last row of buttons. It only builds the controls;
 * `GameSetFrame` fills them and attaches their behaviour through the returned parts.
 */
import { column, row, skin, spacer } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import {
  caption,
  checkBox,
  heading,
  helpButton,
  insetPanel,
  linkButton,
  slider,
  smallButton,
  smallQuietButton,
  spacing,
} from "@/widgets/theme";
import { qualityChoice } from "./qualityChoice";
import { RenameView } from "./RenameView";

/**
 * Shared by both sliders, so the music and effects volumes go up to 100 in whole steps.
 */
const VOLUME = { maximum: 100, snapInterval: 1, width: 270 };
const SECTION = { gap: 0 };

export const gameSetSkin = skin("GameSetFrame", () => {
  const head = headView({ size: 88 });
  const nameTxt = heading();
  const uidTxt = caption();
  const headBtn = smallQuietButton("gameset_head");
  const copyBtn = linkButton("gameset_copy");
  // Flex gives this column the width that the head and its button leave in the row.
  const identity = column({ flex: 1 }, nameTxt, row({ gap: spacing.sm }, uidTxt, copyBtn));

  const bgmCheck = checkBox("gameset_music");
  const effCheck = checkBox("gameset_effects");
  const bgmSlider = slider(VOLUME);
  const effSlider = slider(VOLUME);
  const { quaBtns, quaGroup } = qualityChoice();
  const checkQuaBtn = helpButton();
  const autoPhdBtn = checkBox("gameset_auto_phantom");
  const autoSkgmBtn = checkBox("gameset_auto_shikigami");

  const checkBulletinBtn = smallButton("bulletin_title");
  const codeBtn = smallButton("announcement_code");
  const changeBtn = smallButton("announcement_server");

  // The `RenameView` made here is not among the parts, as it wires up its own controls and the
  // frame has no need to address it.
  const frameGroup = popGroup(
    "gameset_title",
    { gap: spacing.md },
    row({ gap: spacing.md }, head, identity, headBtn),
    new RenameView(),
    insetPanel(SECTION, row(bgmCheck, spacer(), bgmSlider), row(effCheck, spacer(), effSlider)),
    insetPanel(SECTION, row(heading("gameset26"), spacer(), checkQuaBtn), quaGroup),
    insetPanel(row({ justify: "evenly" }, autoPhdBtn, autoSkgmBtn)),
    row({ justify: "evenly", padding: { top: spacing.xs } }, checkBulletinBtn, codeBtn, changeBtn),
  );
  const player = { head, nameTxt, uidTxt, headBtn, copyBtn };
  const sound = { bgmCheck, effCheck, bgmSlider, effSlider };
  const play = { quaBtns, checkQuaBtn, autoPhdBtn, autoSkgmBtn };
  return {
    root: frameGroup,
    parts: { frameGroup, ...player, ...sound, ...play, checkBulletinBtn, codeBtn, changeBtn },
  };
});
