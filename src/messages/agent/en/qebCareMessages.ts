/*
 * Supplies the English wording for care reminders, from due labels to marking one done.
 */
import type { Texts } from '../texts';

/**
 * Placeholders differ by label: overdue takes `{date}`, but today and tomorrow take `{time}`,
 * since the word already gives the day. A time of 09:30 gives "Today 09:30".
 */
export const qebCareMessages: Texts = {
  'qeb.care.title': 'Care reminders',
  'qeb.care.add': 'Ask the butler',
  'qeb.care.empty':
    'No reminders yet. Just mention vaccines, deworming or grooming to your butler, and it keeps track.',
  'qeb.care.due.overdue': 'Overdue · {date}',
  'qeb.care.due.today': 'Today {time}',
  'qeb.care.due.tomorrow': 'Tomorrow {time}',
  'qeb.care.done.head': 'Done {n}',
  'qeb.care.done.at': 'Done · {date}',
  'qeb.care.markDone': 'Mark done',
  'qeb.care.err': "Couldn't mark it done — try again",
  'qeb.care.loadErr':
    "Care reminders can't load right now — they'll be back once the connection recovers.",
  'qeb.care.launchMsg': 'Help me set up a care reminder for {name}',
};
