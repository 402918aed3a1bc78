/*
 * Builds the skins of two map bubbles, one with room for a text or an icon and one for an icon
 * alone. Both pass their children to one helper, which adds the tail and the pop-in timeline, and
 * then merge its parts with their own.
 */
import { CENTER, type DisplayObject, Ease, FILL, group, image, skin, timeline, track } from "@/engine";
import { bodyText } from "@/widgets/theme";
import { CHAT_BUBBLE } from "./chatArt";

const INK = 0x3a2a1a;
const TAIL_HEIGHT = 9;

export const EMOTICON_BUBBLE_SIZE = 68;

function bubble(...children: DisplayObject[]) {
  const tail = image("map_json.map_chat_tail_png", { horizontalCenter: 0, bottom: -TAIL_HEIGHT });
  // The tail hangs 9 pixels below the content, so the content is raised by the same 9: the tip
  // ends where the content's bottom edge would otherwise be.
  const content = group({ includeInLayout: false, y: -TAIL_HEIGHT }, ...children, tail);
  const show_mc = timeline(
    track(content, (tween) => tween.set({ scaleX: 0.4, scaleY: 0.4 }).to({ scaleX: 1, scaleY: 1 }, 220, Ease.backOut)),
  );
  return { root: group(content), parts: { content, tail, show_mc } };
}

export const mapChatSkin = skin("MapChatPop", () => {
  const bgImg = image(FILL);
  const msgTxt = bodyText({ ...CENTER, size: 16, textColor: INK });
  const iconImg = image({ ...CENTER, width: 52, height: 52 });
  const { root, parts } = bubble(bgImg, msgTxt, iconImg);
  return { root, parts: { ...parts, bgImg, msgTxt, iconImg } };
});

export const mapEmoticonSkin = skin("MapEmoticonPop", () => {
  const iconImg = image({ ...CENTER, width: 52, height: 52 });
  const { root, parts } = bubble(image(CHAT_BUBBLE, FILL), iconImg);
  return { root, parts: { ...parts, iconImg } };
});
