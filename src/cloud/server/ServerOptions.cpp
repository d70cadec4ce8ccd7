#include "cloud/server/ServerOptions.h"

#include "base/errors/Errors.h"
#include "base/text/Numbers.h"

ServerOptions ServerOptions::Parse(const std::vector<std::string>& arguments)
{
    ServerOptions options;
    for (size_t i = 0; i < arguments.size(); ++i)
    {
        const std::string& name = arguments[i];
        const auto value = [&]() -> const std::string&
        {
            if (i + 1 == arguments.size() || arguments[i + 1].empty() || arguments[i + 1].starts_with("--"))
                throw ArgumentError(name + " needs a value. --help lists the options.");
            return arguments[++i];
        };
        if (name == "--listen")
            options.Listen = value();
        else if (name == "--data")
            options.Data = value();
        else if (name == "--database")
            options.Database = value();
        else if (name == "--certificate")
            options.CertificateFile = value();
        else if (name == "--key")
            options.KeyFile = value();
        else if (name == "--plain")
            options.IsPlainHttp = true;
        else if (name == "--address-limits")
        {
            options.AddressLimits = TryParseInt(value()).value_or(0);
            if (options.AddressLimits < 1 || options.AddressLimits > 1000)
                throw ArgumentError("--address-limits needs a number from 1 to 1000.");
        }
        else if (name == "--test-mode")
            options.IsTestMode = true;
        else if (name == "--help" || name == "-h")
            options.IsHelp = true;
        else if (name == "--reports")
            options.PrintsReports = true;
        else if (name == "--set" || name == "--unset")
        {
            options.PublishedKey = value();
            options.PublishedFile = name == "--set" ? value() : "";
        }
        else if (name != "--serve")
            // The message does not repeat the value, because it may be the database's address with its password.
            throw ArgumentError(
                (name.starts_with("--") ? "The server has no option " + name.substr(0, name.find('=')) + "."
                                        : "A value was given without its option.") +
                " --help lists them.");
    }
    if (options.CertificateFile.empty() != options.KeyFile.empty() || (options.IsPlainHttp && !options.KeyFile.empty()))
        throw ArgumentError("Use --certificate and --key together, or --plain alone, or none of them.");
    if (!options.Database.empty() && !options.Database.starts_with("postgresql://") &&
        !options.Database.starts_with("postgres://"))
        throw ArgumentError("The address of the database must begin with postgresql://.");
    return options;
}
