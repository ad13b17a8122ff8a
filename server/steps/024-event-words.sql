-- Each word of an event's name, for searches that look inside of the words.
CREATE VIRTUAL TABLE EventWord USING fts5vocab (EventName, 'instance');
