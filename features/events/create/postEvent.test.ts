import { sequencesOf } from '@/backend/sequencesOf';
import { type EventPayload } from '@/services/masters/events';
import { answer, configure } from '@/services/testing/cannedAnswers';
import { createEventPost } from './postEvent';

const event: EventPayload = {
  code: 'EVT9900',
  name: 'Beach Day',
  type: '1',
  dealerCode: ['7001001'],
  startDate: '2030-01-31',
  endDate: '2030-02-02',
  inquiryDate: '2030-02-02',
  latitude: null,
  remarks: null,
};

const outcomes = ['succeeds', 'loses its response', 'never arrives', 'is refused'] as const;
const steps = [event, { ...event, remarks: 'Bring flags' }].flatMap(content =>
  outcomes.map(outcome => ({ content, outcome })),
);

test('after every sequence of up to three requests, an event is stored as sent, or an error says that it isn’t', async () => {
  await configure();
  for (const story of sequencesOf(steps, 3)) {
    let stored: EventPayload | undefined;
    const postEvent = createEventPost();
    for (const { content, outcome } of story) {
      // The service refuses a second event with the same code.
      answer(({ method }) => {
        if (method === 'get') return { body: { data: stored ? [stored] : [] } };
        if (outcome === 'is refused' || stored) return { status: 400, body: { message: ['Taken'] } };
        if (outcome !== 'never arrives') stored = content;
        return outcome === 'succeeds' ? { body: { data: content } } : { status: 502, body: {} };
      });
      const { error } = await postEvent(content);
      const told = story.map(step => `${step.content.remarks} ${step.outcome}`);
      if (!error) expect([stored, told]).toEqual([content, told]);
      else if (outcome === 'succeeds')
        expect([stored, told]).toEqual([expect.not.objectContaining(content), told]);
      if (!error) break;
    }
  }
});
