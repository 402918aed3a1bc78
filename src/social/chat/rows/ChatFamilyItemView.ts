import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";
import { cssColor } from "@/widgets/theme";
import type { ChatVO } from "../ChatVO";
import { getNameColor, stageName } from "../senderName";
import { ChatItemView } from "./ChatItemView";

/** A line of the guild, whose sender is named with the position held there. */
export class ChatFamilyItemView extends ChatItemView {
  protected override nameLine(vo: ChatVO): string {
    const position = Language.find(`chat_position_${vo.pd}`) ?? "";
    const name = `${position && `[${position}]`}${escapeMarkup(vo.name)}`;
    return Language.getString("chat141", cssColor(getNameColor(vo.relife)), stageName(vo.relife), name);
  }
}
