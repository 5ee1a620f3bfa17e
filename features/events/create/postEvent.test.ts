import { sequencesOf } from '@/backend/sequencesOf';
import { type EventPayload } from '@/services/masters/events';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { createEventPost } from './postEvent';

const event: EventPayload = {
  code: 'EVT9900',
  name: 'Beach Day',
  type: '1',
  addressLevel1: ['region-1'],
  dealerCode: ['7001001'],
  startDate: '2030-01-31',
  endDate: '2030-02-02',
  inquiryDate: '2030-02-02',
  latitude: null,
  remarks: null,
  createdBy: 'Dealer',
};

const contents: EventPayload[] = [
  event,
  { ...event, name: 'Beach day' },
  { ...event, remarks: 'Bring flags' },
  { ...event, remarks: 'Bring flags', code: 'EVT9901' },
];
const failures = contents.flatMap(content =>
  (['loses its response', 'never arrives', 'is refused'] as const).map(outcome => ({ content, outcome })),
);
const stories = sequencesOf(failures, 2).flatMap(before =>
  contents.map(content => [...before, { content, outcome: 'succeeds' } as const]),
);

test.each<[string, (stored: EventPayload) => object]>([
  ['all fields', stored => stored],
  [
    'few fields',
    ({ code, name, type, addressLevel1, startDate, createdBy }) => ({
      ...{ code, name, type, addressLevel1, startDate, createdBy, lob: null, remarks: null },
    }),
  ],
])(
  'if the list of events has %s, after up to three requests an event is stored as sent, or an error says that it isn’t',
  async (_, listed) => {
    await configure();
    for (const story of stories) {
      const stored = new Map<string, EventPayload>();
      const postEvent = createEventPost();
      for (const { content, outcome } of story) {
        // The service refuses a second event with the same code.
        answer(({ method }) => {
          if (method === 'get') return { body: { data: [...stored.values()].map(listed) } };
          if (outcome === 'is refused' || stored.has(content.code))
            return { status: 400, body: { message: ['Taken'] } };
          if (outcome !== 'never arrives') stored.set(content.code, content);
          return outcome === 'succeeds' ? { body: { data: content } } : { status: 502, body: {} };
        });
        const { error } = await postEvent(content);
        const told = story.map(step => [...Object.values(step.content), step.outcome].join());
        const present = stored.get(content.code);
        if (!error) expect([present, told]).toEqual([content, told]);
        else if (outcome === 'succeeds')
          expect([present, told]).toEqual([expect.not.objectContaining(content), told]);
        if (!error) break;
      }
    }
  },
);
