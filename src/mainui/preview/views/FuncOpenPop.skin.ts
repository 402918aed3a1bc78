/*
 * Builds the parts of the popup that unveils a function: its picture on a glow, then name,
 * description, two buttons and a closing line, all set in a band.
 */
import { CENTER, group, image, skin } from "@/engine";
import { showBand } from "@/widgets/reward/showBand";
import { bodyText, footer, glow, hint, primaryButton, secondaryButton, title } from "@/widgets/theme";

const PICTURE = 120;

export const funcOpenPopSkin = skin("FuncOpenPop", () => {
  const funcIcon = image({ ...CENTER, width: PICTURE, height: PICTURE });
  const nameTxt = title({ textAlign: "center" });
  const descTxt = bodyText({ textAlign: "center" });
  const closeBtn = secondaryButton("func_open_later");
  const goBtn = primaryButton("func_open_go");
  const closeTxt = hint({ textAlign: "center" });
  // The stand is 144 high and the glow 200, so the centred glow reaches 28 pixels beyond it above
  // and below.
  const stand = group({ height: PICTURE + 24 }, glow({ ...CENTER, width: 260, height: 200 }), funcIcon);
  const { root, parts } = showBand(
    "func_open_json.func_open_title_png",
    stand,
    nameTxt,
    descTxt,
    footer(closeBtn, goBtn),
    closeTxt,
  );
  // The band's own parts are passed on because the popup plays show_mc from among them.
  return { root, parts: { ...parts, funcIcon, nameTxt, descTxt, closeBtn, goBtn, closeTxt } };
});
