/*
 * Puts the chat and notification pages into one `Section` with their process bodies.
 */
import { chatPage } from '../../pages/chat/chat';
import { chatsPage } from '../../pages/chat/chats';
import { notificationsPage } from '../../pages/chat/notifications';
import { chatProcesses } from '../steps/chat/chat';
import { noticeProcesses } from '../steps/chat/notices';
import type { Section } from '../vocabulary';

/**
 * Notices to read stand here; `sendOwedNotices` comes from the shared steps.
 */
export const chat: Section = {
  pages: [chatPage, chatsPage, notificationsPage],
  processes: [...chatProcesses, ...noticeProcesses],
};
