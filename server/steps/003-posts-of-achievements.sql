-- Without it, whoever deletes an achievement waits until every post has been looked at.
CREATE INDEX PostsOfAchievement ON Post (AchievementID) WHERE AchievementID IS NOT NULL;
