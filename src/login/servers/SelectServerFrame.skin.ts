/*
 * Lays out the server screen: small buttons at the top, and at the bottom the server plate, the
 * start button, the agreement and the lines of small print. Texts that depend on the channel or
 * the server are left for the frame to fill in.
 */
import { column, FILL, group, image, row, skin, spacer } from "@/engine";
import { caption, colors, hint, ONE_LINE, valueText } from "@/widgets/theme";
import { AgreementView } from "../kit/AgreementView";
import { ageButton } from "../kit/ageButton";
import { loginArt } from "../kit/loginArt";
import { pictureButton } from "../kit/pieces";
import { ShiningButton } from "../kit/ShiningButton";

export const selectServerSkin = skin("SelectServerFrame", () => {
  const noticeBtn = pictureButton("selectserver_notice", 52, 59);
  const repairBtn = pictureButton("selectserver_repair", 52, 59);
  const ageBtn = ageButton();
  // Not held to one line, because a debug run adds the stage size and other details below the
  // version.
  const versionTxt = hint({ size: 12, textAlign: "center" });

  const hotImg = image({ width: 50, height: 26 });
  // This tip stays in place until a server is known.
  const serverIdTxt = valueText("SELECT_SERVER_TIP", { ...ONE_LINE, size: 22, flex: 1 });
  const change = caption("loginChangeServer", { wordWrap: false, textColor: colors.textGold });
  // The whole plate takes the tap that opens the server list, so the caption inside it is not
  // handed out as a part.
  const changeServerImg = group(
    { width: 400, height: 58, touchThrough: false },
    image(loginArt("selectserver_plate"), FILL),
    row({ ...FILL, padding: [0, 38], gap: 8 }, hotImg, serverIdTxt, change),
  );
  const startGameBtn = new ShiningButton("selectserver_start");
  const agreementView = new AgreementView();

  const infoTxt = hint("MSG_7", { textAlign: "center" });
  const infoTxt1 = hint(ONE_LINE);
  const infoTxt2 = hint(ONE_LINE);
  const root = group(
    FILL,
    ageBtn,
    row({ left: 16, top: 14, gap: 10 }, noticeBtn, repairBtn),
    column(
      { left: 12, right: 12, bottom: 10, gap: 3 },
      changeServerImg,
      spacer({ height: 8 }),
      startGameBtn,
      group({ height: 40 }, agreementView.set({ horizontalCenter: 0 })),
      infoTxt,
      infoTxt1,
      infoTxt2,
      versionTxt,
    ),
  );
  const texts = { versionTxt, serverIdTxt, infoTxt, infoTxt1, infoTxt2 };
  return {
    root,
    parts: { ...texts, hotImg, changeServerImg, startGameBtn, noticeBtn, repairBtn, ageBtn, agreementView },
  };
});
