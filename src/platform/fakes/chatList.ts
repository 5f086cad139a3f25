export * from '../chatList';
