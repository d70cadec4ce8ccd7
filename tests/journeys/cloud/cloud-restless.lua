-- Devices on one account do all kinds of things at random, over a bad network.
require "way/cloud"

local names = {"first", "second", "third"}
start(deviceAt(2, {server = true}))
for _, name in ipairs(names) do
    player(name, deviceAt(2))
    toMenu()
    check(cloudSave("Ann", phrase))
end
local account = "users/" .. userId()
local function ownLevels() return levelsPassed "de" end
local function cloudLevels() return document(account).GeneralSettings.Levels.de end

-- For each device, the lowest number of levels that the cloud has had since the device started or switched saving on.
-- Once a device has read the document, it is at least that far: if it writes less, it has not read it.
local writers, lowest, last = {}, {}, document(account)["!SaveTime"]
for _, name in ipairs(names) do
    player(name)
    writers[saved "_LocalAttributionId"], lowest[name] = name, 0
end
local function watch()
    local copy = document(account)
    local levels = copy.GeneralSettings.Levels.de
    if copy["!SaveTime"] ~= last then
        local writer = writers[copy["!AppsflyerId"]]
        check(levels >= lowest[writer], writer .. " has overwritten a copy that it had not read")
    end
    last = copy["!SaveTime"]
    for name in pairs(lowest) do lowest[name] = math.min(lowest[name], levels) end
end

math.randomseed(14)
local isOnline = {first = true, second = true, third = true}
for _ = 1, long() and 2000 or 100 do
    local name, choice = names[math.random(3)], math.random(12)
    player(name)
    if covered() then
        back()
    elseif choice <= 5 then
        save("_l_TotalLevelId_de", ownLevels() + 1)
        saveToCloud()
    elseif choice <= 7 then
        kill()
        lowest[name] = cloudLevels()
        restart()
    elseif choice == 8 then
        isOnline[name] = not isOnline[name]
        online(isOnline[name])
    elseif choice <= 10 then
        cloudFails(({"get", "put", "update", "signIn", "anonymous"})[math.random(5)], ({"lost", "unanswered"})[choice - 8])
    elseif saved "_FirestoreProgressSaveStatus" == 1 then
        cloudSave(false)
        lowest[name] = 0
    elseif isOnline[name] then
        local before = cloudLevels()
        check(not cloudSave("Ann", phrase) or ownLevels() >= math.min(before, cloudLevels()))
    end
    for _ = 1, math.random(10) do
        run(0.05)
        watch()
    end
end
for _, name in ipairs(names) do
    player(name)
    online(true)
    dismiss()
end

-- Killed at any moment while a copy is restored, the game is either the old one or the restored one, and the cloud's
-- copy is intact.
start(deviceAt(30, {server = true}))
toMenu()
earn(1000)
cloudSave("Ann", phrase)
local rich, copy = coins(), "users/" .. userId()
kill()
player("second", deviceAt(3))
toMenu()
local poor = coins()
keepMoments(1)
cloudSave("Ann", phrase)
check(moments() >= 3)
for moment = 1, moments() do
    returnTo(moment)
    check(levelsPassed() == 3 and coins() == poor or levelsPassed() == 30 and coins() == rich)
    toMenu()
    check(document(copy).GeneralSettings.Levels.en == 30)
end
