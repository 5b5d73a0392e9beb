/*
 * Assembles the recharge and wallet pages and the process bodies of seven step files into one
 * `Section`.
 */
import { rechargePage } from '../../pages/wallet/recharge';
import { walletPage } from '../../pages/wallet/wallet';
import { expiryProcesses } from '../steps/wallet/expiry';
import { moneyProcesses } from '../steps/wallet/money';
import { rechargeProcesses } from '../steps/wallet/recharge';
import { sendRechargeProcesses } from '../steps/wallet/sendRecharge';
import { subscriptionProcesses } from '../steps/wallet/subscription';
import { transactionProcesses } from '../steps/wallet/transactions';
import { walletProcesses } from '../steps/wallet/wallet';
import type { Section } from '../vocabulary';

/**
 * `expiryProcesses` matters outside these two pages as well: `completeMember` starts `watchPlan`
 * from the same step file once a member's mode is known.
 */
export const wallet: Section = {
  pages: [rechargePage, walletPage],
  processes: [
    ...expiryProcesses,
    ...moneyProcesses,
    ...rechargeProcesses,
    ...sendRechargeProcesses,
    ...subscriptionProcesses,
    ...transactionProcesses,
    ...walletProcesses,
  ],
};
