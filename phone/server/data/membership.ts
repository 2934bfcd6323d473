/** What a month of membership costs, in hundredths of a yuan. */
export const MONTHLY_PRICE = 1500;
