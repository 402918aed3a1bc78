import { Language } from "@/core/text/Language";

/** What the player is told for a result code of the login service, or for a fault in a name. */
export function getMsgPrompt(code: number): string {
  return Language.find(`loginPrompt${code}`) ?? Language.getString("loginPromptUnknown", code);
}
