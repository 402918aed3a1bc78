/** These kinds of card get a tab, at the front, only once one of their cards is owned or can be. */
export const SECRET_KINDS = [999, 998];

export const isSecretKind = (kind: number): boolean => SECRET_KINDS.includes(kind);
