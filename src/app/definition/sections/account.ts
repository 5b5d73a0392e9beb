/*
 * Gathers the pages that an account passes through and the process bodies that decide between them
 * into one `Section`.
 */
import { accountDeletionPage } from '../../pages/account/accountDeletion';
import { landingPage } from '../../pages/account/landing';
import { passwordRecoveryPage } from '../../pages/account/passwordRecovery';
import { signInPage } from '../../pages/account/signIn';
import { signUpPage } from '../../pages/account/signUp';
import { startPage } from '../../pages/account/start';
import { underReviewPage } from '../../pages/account/underReview';
import { accountStatusProcesses } from '../steps/account/accountStatus';
import { redirectProcesses } from '../steps/account/redirect';
import { userBlockProcesses } from '../steps/account/userBlock';
import type { Section } from '../vocabulary';

/**
 * A body has to be in one of these lists to belong to the section. `redirect`, for instance, only
 * runs `processes.redirectUser`; what then happens is the body in `redirectProcesses`.
 */
export const account: Section = {
  pages: [
    accountDeletionPage,
    landingPage,
    passwordRecoveryPage,
    signInPage,
    signUpPage,
    startPage,
    underReviewPage,
  ],
  processes: [...accountStatusProcesses, ...redirectProcesses, ...userBlockProcesses],
};
