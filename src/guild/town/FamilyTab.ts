/**
 * Fixes the guild tabs' numbers, 0 to 4, as literal types.
 */
export const FamilyTab = { Town: 0, Info: 1, Members: 2, Applicants: 3, Beast: 4 } as const;
