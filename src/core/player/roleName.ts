import { StringUtil } from "@/core/utils/StringUtil";

/** Why a name cannot be used, as the codes of the login part's messages. */
export const NameFault = { Empty: 1001, BadCharacter: 1002, TooShort: 1003, TooLong: 1004 } as const;

/** Letters, digits, ideographs and underscores. */
export const NAME_PATTERN = /^[\u4e00-\u9fa5\w]+$/;
const MIN_LENGTH = 4;
const MAX_LENGTH = 12;

/** What is wrong with a role name, if anything. An ideograph counts as two characters. */
export function roleNameFault(name: string): number | undefined {
  if (!name) return NameFault.Empty;
  if (!NAME_PATTERN.test(name)) return NameFault.BadCharacter;
  const length = StringUtil.getStringLength(name);
  if (length < MIN_LENGTH) return NameFault.TooShort;
  return length > MAX_LENGTH ? NameFault.TooLong : undefined;
}
