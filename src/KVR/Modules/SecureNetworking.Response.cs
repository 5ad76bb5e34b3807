using System.Text;

namespace KVR.Modules;

partial class SecureNetworking
{
    /// <summary>A server's answer, also one that tells of an error.</summary>
    public sealed class Response(int statusCode, byte[]? data)
    {
        public int StatusCode => statusCode;
        public byte[]? Data => data;
        public bool IsSuccess => statusCode is (>= 200 and <= 299) or 304;
        public string DataAsText => data is null ? "" : field ??= Encoding.UTF8.GetString(data);

        /// <summary>The body as a PNG or JPEG picture; one without pixels if it is neither.</summary>
        public Bitmap? DataAsTexture2D => data is null ? null : field ??= Decode(data);

        static Bitmap Decode(byte[] file)
        {
            try
            {
                return Bitmap.Read(file);
            }
            catch (Exception)   // the decoder has no exception of its own
            {
                return new(0, 0);
            }
        }
    }
}
