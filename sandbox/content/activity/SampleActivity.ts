/** The ids of the sample activities. */
export const SampleActivity = { login: 1, charge: 2, exchange: 3, meals: 4, online: 5, favour: 6 } as const;
