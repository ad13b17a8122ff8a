-- Without this index, deleting an achievement would search all posts.
CREATE INDEX PostsOfAchievement ON Post (AchievementID) WHERE AchievementID IS NOT NULL;
