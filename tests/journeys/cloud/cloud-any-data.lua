-- Whatever progress players have, their document takes it to a new device, which then writes the same document.
require "way/cloud"

local function content()
    local copy = cloudCopy()
    copy["!SaveTime"], copy["!DeviceID"], copy["!AppsflyerId"], copy["!Saves"] = nil
    return copy
end

-- Gives every flag and number another value. The order of their names makes this repeatable.
local function scramble(values)
    local names = {}
    for name in pairs(values) do names[#names + 1] = name end
    table.sort(names)
    for _, name in ipairs(names) do
        local kind = type(values[name])
        if kind == "table" then scramble(values[name]) end
        if kind == "boolean" then values[name] = math.random(2) == 1 end
        if kind == "number" then values[name] = math.random(0, 2) end
    end
end

for seed = 1, long() and 10 or 1 do
    math.randomseed(seed)
    start(deviceAt(12, {server = true}))
    toMenu()
    check(cloudSave("Ann", phrase))
    local account, wanted = "users/" .. userId(), content()
    kill()
    scramble(wanted)
    wanted.GeneralSettings.Levels.en, wanted["!ForceLoad"] = math.random(13, 60), false
    setDocument(account, wanted)

    local written = {}
    for i, name in ipairs{"second", "third"} do
        player(name, deviceAt(3))
        toMenu()
        check(cloudSave("Ann", phrase) and levelsPassed() == wanted.GeneralSettings.Levels.en)
        written[i] = content()
        kill()
    end
    for _, section in ipairs{"GeneralSettings", "Inventory", "Tutorials", "Tournamnet", "DailyLevel"} do
        local found = difference(wanted[section], written[1][section], section)
        check(not found, found)
    end
    local found = difference(written[1], written[2])
    check(not found, found)
end
