-- A new player during the first ten minutes. Other journeys build on this.

-- Three kinds of screen, each with another language.
screens = {
    {language = "en", size = "1080x1920"},
    {language = "de", size = "1080x2520"},
    {language = "ru", size = "1536x2048"},
}

function same(actual, expected)
    if actual ~= expected then error(tostring(actual) .. " instead of " .. tostring(expected), 2) end
end

-- For journeys that only check texts. A long run adds the other languages, on a small screen because taking pictures is
-- slow.
function screensInAllLanguages()
    local all = {table.unpack(screens)}
    for _, language in ipairs(long() and {"fr", "es", "pt", "it", "uk"} or {}) do
        all[#all + 1] = {language = language, size = "405x720"}
    end
    return all
end

local place, stop

-- Starts the game for the first time.
function beginOn(screen)
    start(screen)
    place, stop = screen.language, 0
end

-- Plays on until this level can be touched.
function reach(number)
    runUntil(function() return visible "Wheel" end)
    while level() < number do
        local before = level()
        dismiss()
        solve()
        runUntil(function()
            if visible "ContinueButton" and not pcall(tap, "ContinueButton") then dismiss() end
            return level() > before
        end)
    end
    dismiss()
    runUntil(function() return pcall(tap, "Wheel") end)
    run(1)
end

-- Takes a numbered picture and checks the texts. Pictures of the same moment in several languages have the same number.
function look(name, language)
    stop = stop + 1
    local file = stop .. "-" .. name .. "-" .. (language or place)
    picture(file .. ".png")
    check(#faults() == 0, file .. ": " .. table.concat(faults(), " | "))
end
