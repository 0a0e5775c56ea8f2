type Configuration = { token: string; onSuccess(success: { publicToken: string }): void };

/** A user who links a bank as soon as Link opens. The public token is the link token behind "public-". */
export const createPlaidLinkSession = jest.fn(async ({ token, onSuccess }: Configuration) => ({
  open: async () => onSuccess({ publicToken: `public-${token}` }),
}));
