import { INLAID_SKILL_MAS_TYPE } from "@/battle/records/ActSkillInfo";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { activationShowSlot } from "@/items/tips/tipSlots";

declare module "../driver/page/scope" {
  interface Scope {
    showEmoticon: typeof showEmoticon;
    showSkillBook: typeof showSkillBook;
  }
}

export function showEmoticon(sonType: number, name: string): void {
  activationShowSlot.get()?.({ tid: 0, masType: 144, sonType, maxgrade: 1, name }, 144);
}

export function showSkillBook(): void {
  const book = UpgradeTempCate.getTempByParams(INLAID_SKILL_MAS_TYPE, 1, 1);
  if (book) activationShowSlot.get()?.(book, book.masType);
}
