/*
 * Binds readable keys to the `{ id, tag }` pairs of controls. The pairs are built once, when the
 * module loads.
 */
import { picker, picture, words } from './kinds';

/** The controls of the profile and of its statistics. */

export const counters = {
  clicksToday: words('ce21c9e2-af65-11ea-9d8d-b5cd3eda5f56'),
  clicksThisWeek: words('b14be442-af65-11ea-9d8d-b5cd3eda5f56'),
  clicksInAll: words('cd83b522-af65-11ea-9d8d-b5cd3eda5f56'),
  requests: words('ab0f5d52-af65-11ea-9d8d-b5cd3eda5f56'),
  conversations: words('statistics:conversations'),
};

/**
 * The photo is told as 'image' and the region as 'Picker'; the others are 'text'.
 */
export const profileFields = {
  name: words('profile:name'),
  photo: picture('profile:photo'),
  email: words('profile:email'),
  phone: words('profile:phone'),
  profession: words('profile:profession'),
  speciality: words('profile:speciality'),
  region: picker('fgLtf1po38cNodR58M5fpM'),
  address: words('9ArhkQ2aVvWQf7h8YmYAuj'),
};
