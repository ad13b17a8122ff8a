-- Every word of every event's name, for searches inside words.
CREATE VIRTUAL TABLE EventWord USING fts5vocab (EventName, 'instance');
