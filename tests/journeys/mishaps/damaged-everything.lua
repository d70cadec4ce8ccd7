-- Every saved value, file and document is damaged in six ways. The game starts all the same, two more levels can be
-- finished, and the rest is kept. A long run tries everything; a short one tries a few, which change whenever there is
-- a new key.
require "way/busy"
require "way/days"

local function sortedKeys(table_)
    local keys = {}
    for key in pairs(table_) do keys[#keys + 1] = key end
    table.sort(keys)
    return keys
end

local function playTwoLevels()
    runUntil(function() return not visible "Splash" and screen() end, 20)
    dismiss()
    play()
    if level() < 1000000 then return reach(level() + 2) end
    -- After the last pack, a dialog first says that there are no more levels.
    for _ = 1, 2 do
        dismiss()
        finishLevel()
        tapSoon "ContinueButton"
        run(3)
    end
    dismiss()
end

-- Each function takes the undamaged text and returns the damaged one.
local damages = {
    cut = function(text) return text:sub(1, #text // 2) end,
    empty = function() return "" end,
    kind = function(text) return text:find "^[%[{]" and '{"version":"9","config":"x","_":7}' or "[x" end,
    negative = function(text) return (text:gsub("([:,%[]%s*)%d[%d.]*", "%1-1")) end,
    largest = function(text) return (text:gsub("([:,%[]%s*)%d[%d.]*", "%12147483647")) end,
    megabyte = function(text) return text .. ("x"):rep(990000 - 2 * #text) end,
}
local numbers = {negative = -1, largest = 2147483647}

local cases = 0
local function try(name, attempt)
    for _, kind in ipairs(sortedKeys(damages)) do
        cases = cases + 1
        local only = os.getenv "TESSARINE_DAMAGE"
        if only and (name .. " " .. kind):find(only) or not only and (long() or cases % 199 == 0) then
            local isWell, why = pcall(attempt, kind)
            check(isWell, name .. " " .. kind .. ": " .. tostring(why))
            exceptions()
        end
    end
end

local undamaged, undamagedCoins, undamagedLevel, today, hasServer

-- Takes the current player, in the middle of a level, as the one whose data will be damaged.
local function rememberUndamaged(date, isWithServer)
    playTwoLevels()
    swipe(words()[1])
    run(2)
    undamaged, undamagedCoins, undamagedLevel, today, hasServer = {}, coins(), level(), date, isWithServer
    for line in io.lines(dataFolder() .. "/player.dat") do
        local key = line:match "^([^\t]+)\t"
        if key then undamaged[key] = saved(key) end
    end
end

local function startWith(key, value)
    local values = {[key] = value}
    for other, undamagedValue in pairs(undamaged) do values[other] = values[other] or undamagedValue end
    start{date = today, saved = values, server = hasServer}
end

local function isAllKept(key)
    assert(key == "_CoinsAmount" or coins() >= undamagedCoins, "the coins are gone")
    assert(key:find "TotalLevelId" or key == "_LocaleName" or level() >= undamagedLevel + 2, "the level is gone")
end

local tried = {}
local function damageSavedValues()
    for _, key in ipairs(sortedKeys(undamaged)) do
        if tried[key] then goto next end
        tried[key] = true
        try("saved " .. key, function(kind)
            local value = tostring(undamaged[key])
            local isProtected = value:find "^VGVzc2FDb3ZlMS"
            local number = not value:find "^[%[{]" and numbers[kind]
            startWith(key, number and (isProtected and protected(number) or number) or damages[kind](value))
            playTwoLevels()
            isAllKept(key)
        end)
        ::next::
    end
end

-- A player in a week of trading.
comeBack(60)
videos "watched"
rememberUndamaged "2026-03-02T11:00:00"
local files, packaged = {}, documents()
for file in io.popen("cd " .. dataFolder() .. " && find . -type f ! -name 'player.dat*' | sort"):lines() do
    files[#files + 1] = file
end
damageSavedValues()

for _, file in ipairs(files) do
    try("file " .. file, function(kind)
        startWith("Undamaged", 1)
        playTwoLevels()
        kill()
        local path = dataFolder() .. "/" .. file
        local reader = io.open(path, "rb")
        if not reader then return restart() end
        local text = reader:read "a"
        reader:close()
        io.open(path, "wb"):write(damages[kind](text)):close()
        restart()
        playTwoLevels()
        isAllKept(file)
    end)
end

for _, key in ipairs(sortedKeys(packaged)) do
    try("document " .. key, function(kind)
        startWith("Undamaged", 1)
        remote(key, damages[kind]((packaged[key]:gsub('"version"%s*:%s*"', "%09", 1))))
        run(5)
        restart()
        playTwoLevels()
        isAllKept(key)
    end)
end

-- A player who has met all the rest: account, team, tournament, marathon, quests, shop, daily level and dive.
if not long() and not os.getenv "TESSARINE_DAMAGE" then return end
prepareBusyDay()
restart()
awaitMenu()
videos "watched"
dismiss()
openShop()
buy "coins_2"
run(4)
watch "free_coins"
dismiss()
playDay(2)
rememberUndamaged("2026-03-10T12:00:00", true)
damageSavedValues()
