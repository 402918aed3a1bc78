import { CHAT_SWITCH } from "@/social/chat/rules";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";

const functions = defineFunctions([{ id: CHAT_SWITCH, name: "聊天" }]);

export default defineContent({
  tables: functions.tables,
  staticData: { CHAT_CH: 10, CHAT_INTERVAL: 5 },
  texts: { chat_forbidden: "你已被禁言，暂时无法发言" },
});
