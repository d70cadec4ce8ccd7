-- The game is kept in an account, and comes back on another device.
require "way/cloud"
require "way/player"

local function content()
    local copy = cloudCopy()
    copy["!SaveTime"], copy["!DeviceID"], copy["!AppsflyerId"], copy["!Saves"] = nil
    return copy
end

-- Without a server, the anonymous user stays the same after a restart, and an account keeps a second copy on this
-- device.
start(deviceAt(3))
toMenu()
local anonymous = userId()
restart()
toMenu()
check(#anonymous == 32 and userId() == anonymous)
earn(77)
local rich = coins()
check(cloudSave("Ann", phrase) and userId() ~= anonymous)
check(cloudCopy().GeneralSettings.Levels.en == 3 and #webRequests() == 0)
kill()
os.execute("rm " .. dataFolder() .. "/player.dat*")
restart()
run(4)
check(levelsPassed() == 0 and cloudSave("Ann", phrase))
check(levelsPassed() == 3 and coins() == rich)
toMenu()
if visible "PlayButton" then tap "PlayButton" end
reach(5)
run(1)
check(cloudCopy().GeneralSettings.Levels.en == 4, "the solved level was not saved by itself")

-- A second device takes over every section, in the middle of a level. When it saves, the document is the same.
start(deviceAt(40, {server = true}))
toMenu()
earn(500)
check(cloudSave("Ann", phrase))
local account, further = "users/" .. userId(), cloudCopy()
check(further.PlayerProgress.Raiting.Region == "English" and further.Profile.Name ~= "")
further.Team = {TeamID = "", LeavedTeamID = "Gulls", LastLeaveTime = "2026-02-27T10:00:00.0000000Z"}
further.Tournamnet = {UserId = "abc", LeagueLast = 2, Score = 17, CurrentWeek = "w1"}
further.PlayerProgress.Progress.en = {WordsFound = 300, BonusWordsFound = 20, StarsCollected = 3}
further.Inventory.Hint2, further.Aquariums.Shells, further.DailyLevel.Passed.de = 9, 12, 4
further.PlayerProgress.Raiting.RatingMonthScore, further.Tutorials.Hint_3Unlocked.ru = 30, true
further.Tutorials.OctopusUnlocked.de = true
setDocument(account, further)
further = content()
kill()

player "second"
reach(1)
swipe(words()[1])
check(cloudSave("ann", phrase) and levelsPassed() == 40)
check(reported "progress_restored" == 1 and #biReports "progress_restored" == 1)
local found = difference(further, content())
check(not found, found)
run(3)
dismiss()

-- A save that fails is repeated by itself.
earn(1)
cloudFails("put", "lost")
saveToCloud()
run(9)
check(cloudCopy().GeneralSettings.Coins == coins() - 1)
run(32)
check(cloudCopy().GeneralSettings.Coins == coins())

-- A copy that could not be read is not overwritten. It is restored as soon as the cloud is back.
player "first"
further.GeneralSettings.Levels.en = 45
further.PlayerProgress.Raiting.MonthCollection, further.PlayerProgress.Raiting.RatingMonthScore = "2026_02", 70
further.Inventory, further.Profile.Avatar, further.Tutorials.Aquariums = nil, nil, {true}
further.GeneralSettings.Levels.xx, further.Aquariums.Aquariums.Atlantis = 0, {"x"}
further.DailyLevel.Passed.xx, further.DailyLevel.MonthInfo = 3, {en = {never = "x"}, xx = {["2026-2"] = "x"}}
further.DepthSecrets.State.xx = {LevelId = 3}
setDocument(account, further)
cloudUp(false)
restart()
toMenu()
cloudUp(true)
saveToCloud()
runUntil(function() return levelsPassed() == 45 end, 60)
run(1)
check(cloudCopy().GeneralSettings.Levels.en == 45)
saveToCloud()
run(1)
check(cloudCopy().PlayerProgress.Raiting.RatingMonthScore ~= 70, "the points of February count in March")
check(cloudCopy().Inventory.Hint2 and cloudCopy().Profile.Avatar)
for _, key in ipairs{"_RuvuvovodAnalyticsPassedLevels_xx", "_DailyLevelMonthInfoneveren",
                     "_DailyLevelMonthInfo2026-2xx", "_DepthsSecrets_LevelIdxx"} do
    check(not saved(key), "an unknown name was stored as " .. key)
end

-- A copy that another device has changed is restored even if it has no more levels. Levels in a language that this game
-- does not have do not restore it again at each start.
local foreign = cloudCopy()
foreign.GeneralSettings.Levels.xx, foreign.GeneralSettings.Coins = 50, coins() + 1
setDocument(account, foreign)
restart()
run(5)
check(coins() == foreign.GeneralSettings.Coins)
restart()
run(5)
check(#reports "progress_restore" == 0 and coins() == foreign.GeneralSettings.Coins)

-- A forced restore happens once, even if its mark cannot be removed at first.
local older = cloudCopy()
older.GeneralSettings.Levels.en, older["!ForceLoad"] = 41, true
setDocument(account, older)
cloudFails("update", "lost")
restart()
run(14)
dismiss()
check(levelsPassed() == 41 and cloudCopy()["!ForceLoad"] == false)

-- When the session ends during play, the player is asked to sign in. The next user does not listen to the old account.
local sessions = io.open(dataFolder() .. "/cloud/sessions.json")
request("Somebody", "anonymous", {previous = sessions:read "a":match '"token"%s*:%s*"(%x+)"'})
sessions:close()
runUntil(function() return visible "SignInSheet" end, 60)
back()
run(1)
check(saved "_FirestoreProgressSaveStatus" == 0 and cloudSave("Ann", phrase))

-- Saving is switched off during a save: there is a new anonymous user, and nothing is written. A document with wrong
-- types is left as it is.
cloudFails("put", "unanswered")
saveToCloud()
run(1)
check(cloudSave(false) and #userId() == 32 and "users/" .. userId() ~= account)
setDocument(account, {GeneralSettings = {Levels = "many"}})
check(not cloudSave("Ann", phrase) and saved "_FirestoreProgressSaveStatus" == 0)
check(document(account).GeneralSettings.Levels == "many")
check(exceptions()[1]:find "Parse data error")

-- A player whose session is lost is asked once to sign in. Cancelling switches saving off.
player "second"
kill()
os.remove(dataFolder() .. "/cloud/sessions.json")
save("singIn_data", "{broken")
restart()
runUntil(function() return visible "SignInSheet" end)
back()
run(1)
check(text "LayerNotificationDialog" == "Saving is off")
run(35)
check(not covered() and saved "_FirestoreProgressSaveStatus" == 0 and #userId() == 32)
dismiss()
