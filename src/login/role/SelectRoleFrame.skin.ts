/*
 * Lays out the role creation screen: the two models in the middle, and a column of controls held
 * to the bottom edge. It sets no behaviour; the parts are handed out for the view to wire up. The
 * models start transparent and load nothing until they are faded in.
 */
import { column, FILL, group, image, row, skin, spacer } from "@/engine";
import { backButton, colors, hint, ONE_LINE, outlinedText, textInput } from "@/widgets/theme";
import { AgreementView } from "../kit/AgreementView";
import { LoadingBonesDisplay } from "../kit/LoadingBonesDisplay";
import { BONES_MAN, BONES_WOMAN, loginArt } from "../kit/loginArt";
import { pictureButton } from "../kit/pieces";
import { ShiningButton } from "../kit/ShiningButton";

/** More than a name may have, so that the player is told the rule instead of being cut short. */
const MAX_TYPED = 16;

export const selectRoleSkin = skin("SelectRoleFrame", () => {
  const backBtn = backButton({ left: 16, top: 44 });
  const manRole = new LoadingBonesDisplay(BONES_MAN);
  const womanRole = new LoadingBonesDisplay(BONES_WOMAN);
  for (const model of [manRole, womanRole]) model.includeInLayout = false;
  // A group without size serves as an anchor point, offset by 60 from the middle. Both models
  // share it, and being out of the layout they do not affect its size or each other.
  const bonesGroup = group({ width: 0, height: 0, horizontalCenter: 0, verticalCenter: 60 }, manRole, womanRole);

  const manBtn = pictureButton("select_role_man_2", 84, 95, { silent: true });
  const womanBtn = pictureButton("select_role_wuman_1", 84, 95, { silent: true });
  const nickNameTxt = textInput("loginNameHint", { size: 22, bold: true, textAlign: "center", maxChars: MAX_TYPED });
  const randomBtn = pictureButton("select_role_random", 44, 44, { silent: true, right: 28, verticalCenter: 0 });
  // The text keeps 76 clear on both sides. On the right the random button takes up 28 to 72, so
  // typed names do not run under it.
  const nameBack = group(
    { width: 400, height: 58 },
    image(loginArt("selectserver_plate"), FILL),
    nickNameTxt.set({ ...FILL, left: 76, right: 76 }),
    randomBtn,
  );
  // The fixed height keeps the column from shifting when the message comes or goes; `timeTxt` and
  // the agreement's group have one for the same reason.
  const msgTxt = outlinedText({ ...ONE_LINE, height: 28, verticalAlign: "middle" });
  const enterGameBtn = new ShiningButton("select_role_enter");
  const timeTxt = hint({ ...ONE_LINE, height: 22, textColor: colors.textSoft });
  const agreementView = new AgreementView();

  // Later children are drawn over earlier ones, so the models come first and stay behind the title
  // and controls.
  const root = group(
    FILL,
    bonesGroup,
    image(loginArt("select_role_title"), { horizontalCenter: 0, top: 40 }),
    backBtn,
    column(
      { left: 12, right: 12, bottom: 8, gap: 4 },
      row({ gap: 56, justify: "center" }, manBtn, womanBtn),
      spacer({ height: 4 }),
      nameBack,
      msgTxt,
      enterGameBtn,
      timeTxt,
      group({ height: 36 }, agreementView.set({ horizontalCenter: 0 })),
    ),
  );
  const buttons = { backBtn, manBtn, womanBtn, randomBtn, enterGameBtn };
  return { root, parts: { ...buttons, manRole, womanRole, bonesGroup, nickNameTxt, msgTxt, timeTxt, agreementView } };
});
